import { Component, ContentChild, ContentChildren, QueryList, ViewChild, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonTabs, NavController } from '@ionic/angular/common';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { WayBackService } from '@core/pages/way-back.service';
import { AfterStartService } from '../start-up/after-start.service';

type PageChange = Parameters<IonTabs['onStackDidChange']>[0];

/**
 * The toolkit's tabs, for pages with addresses of their own. Its ready-made element loads the whole toolkit, and takes a
 * page that holds further pages, such as the inbox, for the first page of its tab whatever is open in it.
 */
@Component({
  // The toolkit looks for its tabs by this name.
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'ion-tabs',
  imports: [IonRouterOutlet],
  template: `
    <div class="tabs-inner" #tabsInner>
      <ion-router-outlet
        #outlet
        tabs="true"
        (stackWillChange)="onStackWillChange($event)"
        (stackDidChange)="onStackDidChange($event)"
      />
    </div>
    <ng-content />
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      contain: layout size style;
    }

    /* The tab bar below keeps clear of an iPhone's home bar for all pages. */
    .tabs-inner {
      --ion-safe-area-bottom: 0px;

      position: relative;
      flex: 1;
      contain: layout size style;
    }
  `,
})
export class RouterTabsComponent extends IonTabs {
  @ViewChild('outlet', { read: IonRouterOutlet }) override outlet!: IonRouterOutlet;
  @ContentChild(IonTabBar) override tabBar!: IonTabBar;
  @ContentChildren(IonTabBar) override tabBars!: QueryList<IonTabBar>;
  /** Tabs that hold their content themselves: there are none. */
  override readonly tabs = new QueryList<never>();

  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly afterStart = inject(AfterStartService);
  private readonly pages = new Set<PageChange['enteringView']>();

  constructor() {
    super(inject(NavController));
    // It follows the links from the first page on.
    inject(WayBackService);
  }

  override onStackDidChange(change: PageChange): void {
    super.onStackDidChange(change);
    this.pages.add(change.enteringView);
    void this.drawHiddenPages();
  }

  /** A tap on the current tab leads to its first page. */
  override select(tabOrEvent: string | CustomEvent<{ tab: string }>): Promise<boolean> | undefined {
    const tab = typeof tabOrEvent === 'string' ? tabOrEvent : tabOrEvent.detail.tab;
    const firstPage = `${this.outlet.tabsPrefix}/${tab}`;
    const isFurtherIn = this.router.url.startsWith(`${firstPage}/`);
    if (!isFurtherIn || this.outlet.getLastRouteView(tab)?.url !== firstPage) return super.select(tabOrEvent);
    if (typeof tabOrEvent !== 'string') tabOrEvent.stopPropagation();
    return this.navigation.navigateRoot(firstPage);
  }

  /** The toolkit stops drawing pages that are left. What they still lack would hold up whoever comes back. */
  private async drawHiddenPages(): Promise<void> {
    await this.afterStart.whenQuiet();
    for (const page of this.pages)
      if (page.ref.hostView.destroyed) this.pages.delete(page);
      else page.ref.changeDetectorRef.reattach();
    // Each page that opens brings styles, and the browser looks through all others for them. Asked for a size, it does so now.
    for (const { element } of this.pages) {
      await this.afterStart.whenQuiet();
      element.firstElementChild?.getBoundingClientRect();
    }
  }
}

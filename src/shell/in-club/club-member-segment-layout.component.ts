import { type AfterViewInit, Component, EnvironmentInjector, type OnDestroy, inject, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { TranslocoPipe } from '@jsverse/transloco';
import type { IllustrationName } from '@core/graphics/illustration-name';
import type { BasicPage } from '@core/pages/basic-page';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { SegmentsActionsService } from '@features/club-access/switching/segments-actions.service';
import { AtomDirective } from '@kit/atom/atom.directive';
import { BadgeComponent } from '@kit/badge/badge.component';
import { FittedTextDirective } from '@kit/fitted-text/fitted-text.directive';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { LateImageDirective } from '@kit/image/late-image.directive';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { TarnfoldMemberAppBackButtonService } from '../device/tarnfold-member-app-back-button.service';
import { AfterStartService } from '../start-up/after-start.service';
import { DoubleClickDirective } from './double-click.directive';
import { fetchTabElements } from './fetch-tab-elements';
import { type FirstPage, type MemberTab, memberTabs } from './member-tabs';
import { RouterTabsComponent } from './router-tabs.component';

/** The tab bar under the club's pages. Two quick taps on the last tab offer the other members. */
@Component({
  selector: 'qor-club-member-segment-layout',
  imports: [
    AtomDirective,
    BadgeComponent,
    DoubleClickDirective,
    FittedTextDirective,
    IllustrationComponent,
    IonTabBar,
    IonTabButton,
    LateImageDirective,
    MaxDigitsPipe,
    RouterTabsComponent,
    TranslocoPipe,
  ],
  template: `
    <ion-tabs (ionTabsDidChange)="backButton.onTabsDidChange($event.tab)">
      <ion-tab-bar slot="bottom">
        @for (tab of tabs; track tab.pageId) {
          @if (tab.page(); as page) {
            <!-- The address lets the keyboard reach it. -->
            <ion-tab-button
              [href]="page.absolutePath"
              [tab]="tab.customId ?? page.relativePath"
              (click)="askAhead(tab)"
              (qorDoubleClick)="handleDoubleClick(tab.pageId)"
            >
              <span class="picture">
                @if (tab.imageSource(); as source) {
                  <img [src]="source" alt="" draggable="false" qorLateImage />
                } @else if (page.iconName) {
                  <qor-illustration [illustration]="illustrationOf(page)" width="24px" />
                }
                @if (tab.badgeValue(); as value) {
                  <qor-badge
                    qorAtom="secondary"
                    role="img"
                    [attr.aria-label]="
                      'modules.mailing/labels.unread_messages_count_variable.abbr' | transloco: { count: value }
                    "
                    >{{ value | maxDigits }}</qor-badge
                  >
                }
              </span>
              <span class="name"
                ><span qorFittedText>{{ tab.name() }}</span></span
              >
            </ion-tab-button>
          }
        }
      </ion-tab-bar>
    </ion-tabs>
  `,
  styles: `
    ion-tab-bar {
      --background: var(--theme-card);
      --border: 1px solid var(--theme-line);
      --color-selected: var(--theme-color-secondary-text);

      height: 56px;
    }

    ion-tab-button {
      --padding-start: 2px;
      --padding-end: 2px;

      flex: 0 0 20%;
      max-width: 20%;
      letter-spacing: 0;
      -webkit-touch-callout: none;
    }

    .picture {
      position: relative;
      display: grid;
      place-items: center;
      height: 28px;
      fill: transparent;
      transition: fill 150ms;
    }

    .tab-selected .picture {
      fill: currentColor;
    }

    img {
      width: 24px;
      height: 24px;
      border-radius: var(--qor-radius-full);
      object-fit: cover;
    }

    .tab-selected img {
      outline: 2px solid currentColor;
      outline-offset: 1px;
    }

    qor-badge {
      --badge-font-size: min(var(--qor-text-xs), 14px);

      position: absolute;
      inset-block-start: -4px;
      inset-inline-start: calc(100% - 8px);
      border-radius: var(--qor-radius-full);
      box-shadow: 0 0 0 2px var(--theme-card);
    }

    .name {
      overflow: hidden;
      width: 100%;
      /* The longest name has a fifth of the screen. */
      font-size: min(0.6875rem, 3.3vw, 15px);
      font-weight: 500;
      line-height: 1.4;
      text-align: center;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    .tab-selected .name {
      font-weight: 650;
    }
  `,
})
export class ClubMemberSegmentLayoutComponent implements AfterViewInit, OnDestroy {
  private readonly router = inject(Router);
  private readonly segmentsActions = inject(SegmentsActionsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly injector = inject(EnvironmentInjector);
  private readonly ionTabs = viewChild.required(RouterTabsComponent);

  protected readonly backButton = inject(TarnfoldMemberAppBackButtonService);
  protected readonly tabs = memberTabs();
  /** What stands in a menu as an icon is drawn in two tones in the tab bar. */
  protected readonly illustrationOf = ({ iconName }: BasicPage) => iconName as IllustrationName;

  /** By tab, once their code is there. To ask for it with a tap, even again, takes longer than to build the page. */
  private readonly firstPages = new Map<string, FirstPage>();

  constructor() {
    void this.prepareTabs(inject(AfterStartService));
  }

  ngAfterViewInit(): void {
    this.backButton.initBackButton(this.ionTabs());
  }

  ngOnDestroy(): void {
    this.backButton.forgetTabs(this.ionTabs());
  }

  /** A page that was opened before is still there. */
  protected askAhead({ customId, page, pageId }: MemberTab): void {
    const tabId = customId ?? page()?.relativePath;
    if (!this.ionTabs().outlet.getLastRouteView(tabId)) this.firstPages.get(pageId)?.askAhead(this.injector);
  }

  protected handleDoubleClick(pageId: string): void {
    if (pageId !== PROFILE_SETTINGS_PAGES.profileSettings.id) return;
    // The first tap may still be asking whether to leave the page.
    this.router.currentNavigation()?.abort();
    this.segmentsActions.switchMemberOrClub(this.outlet?.nativeEl);
  }

  private async prepareTabs(afterStart: AfterStartService): Promise<void> {
    await fetchTabElements(afterStart);
    for (const { pageId, loadFirstPage } of this.tabs)
      loadFirstPage?.().then(
        (page) => this.firstPages.set(pageId, page),
        () => undefined,
      );
  }
}

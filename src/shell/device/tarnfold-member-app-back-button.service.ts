import { Injectable, inject } from '@angular/core';
import { App } from '@capacitor/app';
import { Haptics, ImpactStyle } from '@capacitor/haptics';
import { NavController, Platform } from '@ionic/angular/common';
import type { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { type IonTabs } from '@ionic/angular/ion-tabs';
import { TranslocoService } from '@jsverse/transloco';
import type { Subscription } from 'rxjs';
import { injectLater } from '@core/lib/inject-later';

/** What the handler needs of the tab bar. */
export type BackButtonTabs = Pick<IonTabs, 'select'> & {
  outlet: Pick<IonTabs['outlet'], 'getActiveStackId'>;
};

/** Asked last, after open dialogs and the pages of the current tab. */
const PRIORITY = -1;

/**
 * The phone's back button where no page lies beneath: it returns to the tab visited before, and at the first tab, or
 * outside of a club, asks for a second press before it leaves the app.
 */
@Injectable({ providedIn: 'root' })
export class TarnfoldMemberAppBackButtonService {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavController);
  private readonly toasts = injectLater(() => import('@ionic/angular/toast-controller').then((m) => m.ToastController));
  private readonly translations = inject(TranslocoService);

  private tabs?: BackButtonTabs;
  private registration?: Subscription;
  /** The tabs in the order in which the user came to them. */
  private tabsStack: string[] = [];
  private canClose = false;

  /** Without tabs for the pages outside of a club. */
  initBackButton(tabs = this.tabs): void {
    this.tabs = tabs;
    this.registration ??= this.platform.backButton.subscribeWithPriority(PRIORITY, () => this.goBack());
  }

  /** The tab bar goes with the club. */
  forgetTabs(tabs: BackButtonTabs): void {
    if (this.tabs !== tabs) return;
    this.tabs = undefined;
    this.tabsStack = [];
  }

  onTabsDidChange(tabId: string): void {
    // Told late, when somebody presses quickly: another tab is there already.
    if (this.tabs && tabId !== this.tabs.outlet.getActiveStackId()) return;
    if (tabId && tabId !== this.tabsStack.at(-1)) this.tabsStack.push(tabId);
    this.canClose = false;
  }

  async showAppCloseToast(): Promise<void> {
    Haptics.impact({ style: ImpactStyle.Heavy }).catch(() => undefined);
    const toasts = await this.toasts();
    const toast = await toasts.create({
      header: this.translations.translate('tarnfold_member_app/hints.confirm_back_button_quit.title'),
      message: this.translations.translate('tarnfold_member_app/hints.confirm_back_button_quit.val'),
      color: 'medium',
      position: 'top',
      duration: 1500,
    });
    await toast.present();
    await toast.onDidDismiss();
    this.canClose = false;
  }

  private goBack(): void {
    const { tabs, tabsStack } = this;
    if (this.isPageBeneath()) return;

    if (tabs && tabsStack.length > 1) {
      if (tabs.outlet.getActiveStackId() === tabsStack.at(-1)) tabsStack.pop();
      void tabs.select(tabsStack.at(-1) as string);
    } else if (!this.canClose) {
      this.canClose = true;
      void this.showAppCloseToast();
    } else {
      App.exitApp().catch(() => undefined);
    }
  }

  /** However deep in the page that is shown: the toolkit leads back to it. */
  private isPageBeneath(): boolean {
    let { topOutlet: outlet } = this.navigation as unknown as { topOutlet?: IonRouterOutlet };
    while (outlet && !outlet.canGoBack()) outlet = outlet.parentOutlet as IonRouterOutlet | undefined;
    return !!outlet;
  }
}

import { Injectable, inject } from '@angular/core';
import { App } from '@capacitor/app';
import { Haptics, ImpactStyle } from '@capacitor/haptics';
import { Platform } from '@ionic/angular/common';
import { type IonTabs } from '@ionic/angular/ion-tabs';
import { TranslocoService } from '@jsverse/transloco';
import type { Subscription } from 'rxjs';
import { injectLater } from '@core/lib/inject-later';

/** What the handler needs of the tab bar. */
export type BackButtonTabs = Pick<IonTabs, 'select'> & {
  /** Whether another page lies under the one that is shown. */
  canGoBack: () => boolean;
  outlet: Pick<IonTabs['outlet'], 'getActiveStackId'>;
};

/** Asked last, after open dialogs and the pages of the current tab. */
const PRIORITY = -1;

/**
 * The phone's back button at the first page of a tab: it returns to the tab visited before, and at the first tab asks for
 * a second press before it leaves the app.
 */
@Injectable({ providedIn: 'root' })
export class TarnfoldMemberAppBackButtonService {
  private readonly platform = inject(Platform);
  private readonly toasts = injectLater(() => import('@ionic/angular/toast-controller').then((m) => m.ToastController));
  private readonly translations = inject(TranslocoService);

  private tabs?: BackButtonTabs;
  private registration?: Subscription;
  /** The tabs in the order in which the user came to them. */
  private readonly tabsStack: string[] = [];
  private canClose = false;

  initBackButton(tabs: BackButtonTabs): void {
    this.tabs = tabs;
    this.registration ??= this.platform.backButton.subscribeWithPriority(PRIORITY, () => this.goBack());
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
    if (!tabs || tabs.canGoBack()) return;

    if (tabsStack.length > 1) {
      if (tabs.outlet.getActiveStackId() === tabsStack.at(-1)) tabsStack.pop();
      void tabs.select(tabsStack.at(-1) as string);
    } else if (!this.canClose) {
      this.canClose = true;
      void this.showAppCloseToast();
    } else {
      App.exitApp().catch(() => undefined);
    }
  }
}

import { type ComponentRef, Injectable, inject } from '@angular/core';
import { type Observable, ReplaySubject, from, map, switchMap } from 'rxjs';
import { componentOf } from '@core/lib/component-of';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { injectLater } from '@core/lib/inject-later';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { type DialogOptions, type DialogRef, DialogService } from '@core/platform/dialog.service';
import { leaveTopInReach } from '@kit/overlay/leave-top-in-reach';
import { OneOverlayAWishService, type WatchOverlay } from '@kit/overlay/one-overlay-a-wish.service';

/** A body that wants to know when its dialog stands. */
export interface AfterDialogOpen {
  afterDialogOpen(): void;
}

/** Dialogs are pages of their own, each over the one that was open before. */
@Injectable()
export class IonDialogService extends DialogService {
  private readonly modals = injectLater(() => import('./root-modal-controller').then((m) => m.RootModalController));
  private readonly wishes = inject(OneOverlayAWishService);
  private readonly failureNavigation = inject(FailureNavigationService);
  /** From the lowest to the one on top. */
  private shown: readonly HTMLIonModalElement[] = [];

  constructor() {
    super();
    leaveTopInReach();
    this.failureNavigation.arrived$.pipe(takeUntilDestroyed()).subscribe(() => this.shown.forEach(dismiss));
  }

  openDialog<T>(options: DialogOptions<T>): Observable<DialogRef<T>> {
    const { componentData, subject = componentData && componentOf(componentData) } = options;
    return this.wishes
      .open(subject, (watch) => this.present(options as DialogOptions, watch))
      .pipe(
        switchMap(({ body$, ...dialog }) =>
          body$.pipe(
            map(({ instance }) => {
              if (hasAfterDialogOpen(instance)) instance.afterDialogOpen();
              return { ...dialog, componentInstance: instance as T };
            }),
          ),
        ),
      );
  }

  private async present(callerOptions: DialogOptions, watch: WatchOverlay) {
    const options = { ...callerOptions, isClosable: callerOptions.isClosable ?? true };
    const [modals, { IonDialogComponent }] = await Promise.all([this.modals(), import('./ion-dialog.component')]);
    const { isCloseAllowed$, presentingElement = await modals.getTop() } = options;
    const modal = await modals.create({
      component: IonDialogComponent,
      canDismiss: options.isClosable && !isCloseAllowed$,
      presentingElement,
    });
    watch(modal);
    const afterClose$ = from(modal.onDidDismiss());
    const closeFn = (): void => dismiss(modal);
    const close: DialogRef['close'] = (closeOptions) =>
      this.triggerDialogClose({ closeFn, isCloseAllowed$, dialogClosed$: afterClose$, closeOptions });

    // The Escape key, the phone's back button and a swipe ask what the close icon asks.
    if (options.isClosable && isCloseAllowed$) {
      modal.canDismiss = () => {
        close();
        return Promise.resolve(false);
      };
    }

    const body$ = new ReplaySubject<ComponentRef<unknown>>(1);
    modal.componentProps = { options, close, ionComponentRef: body$ };
    modal.addEventListener('ionModalWillPresent', () => queueMicrotask(() => takeFocus(modal)), { once: true });
    modal.addEventListener('ionModalWillDismiss', () => this.show(this.shown.filter((dialog) => dialog !== modal)), {
      once: true,
    });
    // What its body asks for may be refused before anything of it can be seen.
    this.show([...this.shown, modal]);
    await modal.present();
    return { body$, afterClose$, close };
  }

  private show(dialogs: readonly HTMLIonModalElement[]): void {
    this.shown = dialogs;
    this.failureNavigation.isPageCovered = dialogs.length > 0;
  }
}

/** Without a question. */
function dismiss(modal: HTMLIonModalElement): void {
  modal.canDismiss = true;
  void modal.dismiss();
}

/**
 * While nothing in a dialog has the focus, the toolkit may give it to the close icon, and whoever still presses Enter
 * for the dialog before closes this one. So it takes the focus as a whole, until its body or the user chooses a field.
 */
function takeFocus(modal: HTMLElement): void {
  if (modal.contains(document.activeElement)) return;
  modal.shadowRoot?.querySelector<HTMLElement>('[role=dialog]')?.focus({ preventScroll: true });
}

function hasAfterDialogOpen(instance: unknown): instance is AfterDialogOpen {
  return typeof (instance as Partial<AfterDialogOpen> | null)?.afterDialogOpen === 'function';
}

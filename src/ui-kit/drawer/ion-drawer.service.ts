import { Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, from, map } from 'rxjs';
import { injectLater } from '@core/lib/inject-later';
import { type DrawerHandle, type DrawerOptions, DrawerService } from '@core/platform/drawer.service';
import { OneOverlayAWishService, type WatchOverlay } from '@kit/overlay/one-overlay-a-wish.service';
import { closeFocusCircle } from './close-focus-circle';

const BREAKPOINTS = [0, 0.2, 0.5, 0.9, 1];
const INITIAL_BREAKPOINT = 0.2;

/** Opens sheets that slide up from the bottom and rest at several heights. */
@Injectable()
export class IonDrawerService extends DrawerService {
  private readonly modals = injectLater(() =>
    import('../dialog/root-modal-controller').then((m) => m.RootModalController),
  );
  private readonly wishes = inject(OneOverlayAWishService);
  private readonly injector = inject(Injector);
  private readonly transloco = inject(TranslocoService);

  create$(options: DrawerOptions): Observable<DrawerHandle> {
    return this.wishes.open(options.subject ?? options.content.component, (watch) => this.present(options, watch));
  }

  private async present(options: DrawerOptions, watch: WatchOverlay): Promise<DrawerHandle> {
    const { content, injector = this.injector } = options;
    const { breakpoints = BREAKPOINTS, initialBreakpoint = INITIAL_BREAKPOINT } = isDesktopDrawerOptions(options)
      ? {}
      : options;
    const [modals, { IonDrawerHostComponent }] = await Promise.all([
      this.modals(),
      import('./ion-drawer-host.component'),
    ]);
    const modal = await modals.create({
      component: IonDrawerHostComponent,
      componentProps: { contentComponent: content.component, inputs: content.componentParams, injector },
      breakpoints,
      initialBreakpoint,
      handleBehavior: 'cycle',
      htmlAttributes: { 'aria-label': this.transloco.translate('shared/labels.more_info.val') },
    });
    watch(modal);
    // Above it another sheet may have taken the focus at once: each would fetch it back from the other for ever.
    modal.addEventListener(
      'focus',
      (event) => {
        if (event.target === modal && modal.ownerDocument.activeElement !== modal) event.stopImmediatePropagation();
      },
      { capture: true },
    );
    const afterClose$ = from(modal.onDidDismiss()).pipe(map(() => undefined));
    await modal.present();
    const handle = modal.shadowRoot?.querySelector<HTMLElement>('[part=handle]');
    if (handle) {
      // The toolkit has only an English name for it.
      handle.ariaLabel = this.transloco.translate('shared/actions.change_height.val');
      closeFocusCircle(modal, handle);
    }
    return { afterClose$, close: () => void modal.dismiss() };
  }
}

/** A desktop drawer stands at a side; its heights would mean nothing. */
function isDesktopDrawerOptions({ width, placement }: DrawerOptions): boolean {
  return !!width || !!placement;
}

import { DOCUMENT, Injectable, inject } from '@angular/core';

const OPENING = ['ionModalWillPresent', 'ionAlertWillPresent', 'ionActionSheetWillPresent', 'ionPopoverWillPresent'];
const CLOSING = ['ionModalWillDismiss', 'ionAlertWillDismiss', 'ionActionSheetWillDismiss', 'ionToastWillDismiss'];

/** In pixels: a finger doesn't hit the same place twice. */
const REACH = 32;
const MOMENT_MS = 400;

/**
 * Whoever taps a button twice means that button. When the first tap opens or closes something, the second one would
 * reach what has come into the button's place, so for a moment nothing there can be tapped.
 */
@Injectable({ providedIn: 'root' })
export class SecondTapService {
  private readonly document = inject(DOCUMENT);
  private tap?: PointerEvent;

  /** To be called once, for all pages, dialogs, sheets and toasts of the toolkit. */
  watch(): void {
    const { document } = this;
    document.addEventListener('pointerdown', (event) => (this.tap = event), { capture: true, passive: true });
    for (const type of OPENING) document.addEventListener(type, () => this.catch());
    // Pages tell it on the way down only. Two taps on a tab mean something else than one.
    const catchUnlessTab = () => {
      if (!(this.tap?.target as Element | undefined)?.closest('ion-tab-bar')) this.catch();
    };
    document.addEventListener('ionViewWillEnter', catchUnlessTab, { capture: true });
    for (const type of CLOSING) {
      document.addEventListener(type, ({ target: layer }) => {
        if ((layer as Node).contains((this.tap?.target ?? null) as Node | null)) this.catch();
      });
    }
  }

  /** For what fills the screen in another way. */
  catch(): void {
    if (!this.tap) return;
    const shield = this.document.createElement('div');
    const [left, top] = [this.tap.clientX - REACH, this.tap.clientY - REACH].map((edge) => `${edge}px`);
    const size = `${2 * REACH}px`;
    Object.assign(shield.style, { position: 'fixed', zIndex: '100000', left, top, width: size, height: size });
    this.document.body.append(shield);
    setTimeout(() => shield.remove(), MOMENT_MS);
  }
}

import { DOCUMENT, inject } from '@angular/core';

const CLOSING = ['ionModalWillDismiss', 'ionAlertWillDismiss', 'ionActionSheetWillDismiss', 'ionToastWillDismiss'];

/** In pixels: a finger doesn't hit the same place twice. */
const REACH = 32;
const MOMENT_MS = 400;

/**
 * Whoever taps a button twice means that button. When the first tap closes its dialog, the second one would reach what
 * lies beneath, so for a moment nothing there can be tapped in the same place.
 */
export function catchSecondTaps(): void {
  const document = inject(DOCUMENT);
  let tap: PointerEvent | undefined;
  document.addEventListener('pointerdown', (event) => (tap = event), { capture: true, passive: true });
  const guard = ({ target: layer }: Event): void => {
    if (!tap || !(layer as Node).contains(tap.target as Node)) return;
    const shield = document.createElement('div');
    const [left, top] = [tap.clientX - REACH, tap.clientY - REACH].map((edge) => `${edge}px`);
    const size = `${2 * REACH}px`;
    Object.assign(shield.style, { position: 'fixed', zIndex: '100000', left, top, width: size, height: size });
    document.body.append(shield);
    setTimeout(() => shield.remove(), MOMENT_MS);
  };
  for (const type of CLOSING) document.addEventListener(type, guard);
}

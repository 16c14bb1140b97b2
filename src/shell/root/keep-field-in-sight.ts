import { bringIntoSight } from '@core/lib/bring-into-sight';

/** Pixels over the keyboard that the tools of a text take, or the buttons at the end of a dialog. */
const ROOM = 150;

/** An iPhone's keyboard makes the page smaller and leaves the tapped field beneath its end until something is typed. */
export function keepFieldInSight(): void {
  let height = innerHeight;
  addEventListener('resize', () => {
    const isSmaller = innerHeight < height;
    height = innerHeight;
    const field = document.activeElement?.closest('input, textarea, [contenteditable=true]');
    if (!isSmaller || !field) return;
    // With its label, and without moving the text inside.
    const frame = field.closest('qor-ion-form-control-wrapper') ?? field;
    if (frame.getBoundingClientRect().bottom > height - ROOM) bringIntoSight(frame);
  });
}

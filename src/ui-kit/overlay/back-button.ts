import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Platform } from '@ionic/angular/common';
import { isVisible } from '@core/lib/is-visible';

/** The toolkit's own dialogs have 100, pages 0. */
const PRIORITY = { aboveDialogs: 200, abovePages: 50, stepsOfPage: 10 };

const LAYERS = 'ion-modal, ion-alert, ion-action-sheet, ion-popover, ion-loading';

/** For what fills the screen without being a dialog of the toolkit: the phone's back button closes it first. */
export function closeByBackButton(close: () => void): void {
  const registration = inject(Platform).backButton.subscribeWithPriority(PRIORITY.aboveDialogs, close);
  inject(DestroyRef).onDestroy(() => registration.unsubscribe());
}

/** For a page with steps of its own: the phone's back button leads through them as the page's arrow does. */
export function stepBackByBackButton(stepBack: () => void): void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const registration = inject(Platform).backButton.subscribeWithPriority(PRIORITY.stepsOfPage, (goOn) =>
    isVisible(page) ? stepBack() : goOn(),
  );
  inject(DestroyRef).onDestroy(() => registration.unsubscribe());
}

/**
 * The toolkit asks only what was opened last. When that is a toast or a veil, neither of which can be left, the back
 * button would go on to the page beneath an open dialog.
 */
export function keepPagesBeneathLayers(): void {
  inject(Platform).backButton.subscribeWithPriority(PRIORITY.abovePages, (goOn) => {
    const layer = [...document.querySelectorAll<HTMLIonModalElement>(LAYERS)].findLast(isOpen);
    if (!layer) goOn();
    else if (layer.backdropDismiss) void layer.dismiss(undefined, 'backdrop');
  });
}

const isOpen = (layer: HTMLIonModalElement): boolean =>
  layer.overlayIndex > 0 && !layer.classList.contains('overlay-hidden');

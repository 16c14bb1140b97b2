import { DOCUMENT, inject } from '@angular/core';

const OPENING = ['ionModalWillPresent', 'ionAlertWillPresent', 'ionActionSheetWillPresent'];

/**
 * Whatever is opened out of something in a club's colours wears them, too: the calendar of a registration as well as the
 * question before it. The toolkit puts it elsewhere in the page. To be called once.
 */
export function wearColorsOfOpener(): void {
  const document = inject(DOCUMENT);
  let opener: Element | null = null;
  document.addEventListener('click', ({ target }) => (opener = target as Element), { capture: true, passive: true });
  const dress = ({ target }: Event): void => {
    const theme = opener?.closest('[data-club-theme]')?.getAttribute('data-club-theme');
    if (theme) (target as Element).setAttribute('data-club-theme', theme);
  };
  for (const type of OPENING) document.addEventListener(type, dress);
}

import { DOCUMENT, inject } from '@angular/core';
import { PageLeaveService } from '@core/pages/page-leave.service';

/**
 * On an iPhone a finger from the edge pushes the page away, and only then could anybody ask. While there is something to
 * lose, the page stays where it is; its arrow asks.
 */
export function holdUnsavedPages(): void {
  const pageLeave = inject(PageLeaveService);
  const document = inject(DOCUMENT);
  const decide = (): void => {
    const mayMove = !pageLeave.hasUnsavedInput();
    for (const outlet of document.querySelectorAll('ion-router-outlet')) outlet.swipeGesture = mayMove;
  };
  // Before the toolkit looks at the same touch.
  document.addEventListener('touchstart', decide, { capture: true, passive: true });
}

import { Renderer2, inject } from '@angular/core';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import type { Club } from '@core/records/club';
import { applyClubTheme } from '@kit/color-scheme/apply-club-theme';

/**
 * Lets the dialog around an element wear the colours of a club that need not be the selected one. On a page nothing
 * changes. Call it where `inject` works.
 */
export function dialogClubColors(): (club: Club | null | undefined) => void {
  const renderer = inject(Renderer2);
  const dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  return (club) => {
    if (!dialog || !club) return;
    const { color_scheme: colorScheme } = club.ui_settings ?? {};
    applyClubTheme({ renderer, nativeElement: dialog.contentElementRef, colorScheme });
  };
}

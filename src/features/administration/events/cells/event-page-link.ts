import { inject } from '@angular/core';
import { fillPathParams } from '@core/lib/fill-path-params';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';

/** Opens the people of an event instead of the event itself. */
export const ATTENDANTS_QUERY = { 'is-event-attendance-page': true };

/** Gives the address under which an event opens, wherever it belongs. To be called where `inject` works. */
export function eventPageLink(): (eventId: number) => string | null {
  const page = inject(PagesRegisterService).getRawPage(EVENTS_PAGES.generalEventDetailResolver);
  return (eventId) => (page ? fillPathParams(page.absolutePath, { eventId }) : null);
}

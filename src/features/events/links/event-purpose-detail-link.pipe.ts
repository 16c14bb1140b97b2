import { Pipe, type PipeTransform, inject } from '@angular/core';
import { type Observable, map, of } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { Event } from '../records/event';

/** The address of an event's own page; null while the member may not open it. */
@Pipe({ name: 'eventPurposeDetailLink$' })
export class EventPurposeDetailLinkPipe implements PipeTransform {
  private readonly pages = inject(PagesRegisterService);

  transform({ id, specificType }: Event): Observable<string | null> {
    if (!specificType) return of(null);
    const params = { eventSpecificType: specificType, eventId: id };
    return this.pages
      .get(EVENTS_PAGES.generalPurposeEventDetail)
      .pipe(map((page) => (page ? fillPathParams(page.absolutePath, params) : null)));
  }
}

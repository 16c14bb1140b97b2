import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Event } from '../records/event';
import { EventLinkResolver } from './event-link-resolver.service';

/** The address of the page on which an event opens, seen from a team when one is given. */
@Pipe({ name: 'eventDetailLink$' })
export class EventDetailLinkPipe implements PipeTransform {
  private readonly links = inject(EventLinkResolver);

  transform(event: Event, teamId?: number | null): Observable<string | null> {
    return this.links.resolveEventDetailUrl(event, teamId);
  }
}

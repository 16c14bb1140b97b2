import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { PagedResponse } from '@core/query/paged-response';
import { EventAttachment } from '../records/event-attachment';

/** The files and documents of an event. Whoever changes several clears the cache of events once, at the end. */
@Injectable()
export class GeneralEventAttachmentApiService extends BaseApiService {
  readonly endpoint = 'events';

  create(eventId: number, attachment: object): Observable<EventAttachment> {
    return this.send(`${eventId}/attachments`, (url) => this.httpClient.post(url, attachment)).pipe(toAttachment);
  }

  getAll(eventId: number): Observable<EventAttachment[]> {
    return this.send(`${eventId}/attachments`, (url) => this.httpClient.get<PagedResponse>(url)).pipe(
      this.toArrayOf(EventAttachment),
    );
  }

  updatePart(eventId: number, attachment: Partial<EventAttachment>): Observable<EventAttachment> {
    return this.send(`${eventId}/attachments/${attachment.id}`, (url) => this.httpClient.patch(url, attachment)).pipe(
      toAttachment,
    );
  }

  delete(eventId: number, { id }: Pick<EventAttachment, 'id'>): Observable<unknown> {
    return this.send(`${eventId}/attachments/${id}`, (url) => this.httpClient.delete(url));
  }

  private send<R>(path: string, request: (url: string) => Observable<R>): Observable<R> {
    return this.buildUrl(path).pipe(take(1), switchMap(request));
  }
}

const toAttachment = map((answer: unknown) => new EventAttachment(answer));

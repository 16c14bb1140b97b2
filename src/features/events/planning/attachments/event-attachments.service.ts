import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, forkJoin, map, of, tap } from 'rxjs';
import { GeneralEventAttachmentApiService } from '../../api/general-event-attachment-api.service';
import { EventAttachment } from '../../records/event-attachment';

/** Documents and files are numbered apart. */
const isSame =
  (one: EventAttachment) =>
  (other: EventAttachment): boolean =>
    one.relation_id === other.relation_id && one.getFileType() === other.getFileType();

/** Changes the attachments of an event that stands, one by one. */
@Injectable()
export class EventAttachmentsService {
  private readonly attachments = inject(GeneralEventAttachmentApiService);

  /**
   * Creates what is missing and deletes what is too much. `stored` follows each answer: after a lost connection the next
   * attempt sends only the rest.
   */
  change(eventId: number, stored: EventAttachment[], wanted: readonly EventAttachment[]): Observable<unknown> {
    const added = wanted.filter((one) => !stored.some(isSame(one)));
    const removed = stored.filter((one) => !wanted.some(isSame(one)));
    const requests = [
      ...added.map((one) =>
        this.attachments
          .create(eventId, one.inCreateFormat ?? {})
          .pipe(tap(({ id }) => stored.push(new EventAttachment({ ...one, id })))),
      ),
      ...removed.map((one) =>
        this.attachments.delete(eventId, one).pipe(tap(() => stored.splice(stored.indexOf(one), 1))),
      ),
    ];
    if (!requests.length) return of(null);
    const outcomes = requests.map((request$) =>
      request$.pipe(
        map(() => ({ isDone: true, error: null as unknown })),
        // One that fails leaves the others their time.
        catchError((error: unknown) => of({ isDone: false, error })),
        defaultIfEmpty({ isDone: false, error: null }),
      ),
    );
    return forkJoin(outcomes).pipe(
      map((all) => {
        const failed = all.find(({ isDone }) => !isDone);
        if (failed) throw failed.error ?? new Error('An attachment could not be saved.');
      }),
    );
  }
}

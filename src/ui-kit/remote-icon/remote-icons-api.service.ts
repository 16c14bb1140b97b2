/*
 * Reads icons from their endpoint through the general read service, but answers for a single one
 * without a request.
 */
import { Injectable } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { RemoteIcon } from '@kit/records/remote-icon';

@Injectable()
export class RemoteIconsApiService extends ReadApiService<RemoteIcon> {
  readonly endpoint = 'icons';
  readonly model = RemoteIcon;

  /** An icon is nothing but its id. */
  override getSingle(id: string): Observable<RemoteIcon> {
    // Emits at once and completes, also for an id that the server doesn't know.
    return of(new RemoteIcon({ id }));
  }
}

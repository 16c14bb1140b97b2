import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, coerceRequestOptions } from '@core/api/request-options';

/** Asks the gateway to do something by its name, such as "notifications/global_update". */
@Injectable()
export class ActionsApiService extends BaseApiService {
  override readonly endpoint = 'actions';

  triggerAction(actionId: string, request?: RequestConfiguration): Observable<void> {
    return this.buildUrl(actionId).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, {}, coerceRequestOptions(request).httpOptions)),
      map(() => undefined),
    );
  }
}

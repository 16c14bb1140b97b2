import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { DialCode } from '../records/dial-code';

@Injectable()
export class DialCodesApiService extends ReadApiService<DialCode> {
  readonly endpoint = 'dial-codes';
  readonly model = DialCode;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** The gateway only gives the whole list. */
  override getSingle(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }
}

import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

/** No app with its own tokens gets here, so the refusal is reported as well. */
@Injectable({ providedIn: 'root' })
export class ErrorTokenMismatchInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorTokenMismatchInterceptor';
  override readonly httpStatusCode = 403;
  override readonly errorType = 'TokenMismatch';
  protected override readonly report = 'New TokenMismatch error caught';
}

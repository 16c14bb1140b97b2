import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

/** No app with its own tokens gets here, so the refusal is reported as well. */
@Injectable({ providedIn: 'root' })
export class ErrorWrongGuardInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorWrongGuardInterceptor';
  override readonly errorType = 'WrongGuard';
  protected override readonly report = 'New WrongGuard error caught';
}

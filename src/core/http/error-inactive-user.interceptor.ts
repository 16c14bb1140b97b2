import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorInactiveUserInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorInactiveUserInterceptor';
  override readonly errorType = 'InactiveUser';
}

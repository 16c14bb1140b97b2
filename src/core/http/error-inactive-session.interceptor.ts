import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorInactiveSessionInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorInactiveSessionInterceptor';
  override readonly errorType = 'InactiveSession';
}

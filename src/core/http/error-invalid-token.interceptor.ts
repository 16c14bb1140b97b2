import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorInvalidTokenInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorInvalidTokenInterceptor';
  override readonly errorType = 'InvalidToken';
}

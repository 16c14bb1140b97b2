import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorExpiredRefreshTokenInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorExpiredRefreshTokenInterceptor';
  override readonly errorType = 'ExpiredRefreshToken';
}

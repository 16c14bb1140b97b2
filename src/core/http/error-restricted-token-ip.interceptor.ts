import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorRestrictedTokenIpInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorRestrictedTokenIpInterceptor';
  override readonly errorType = 'RestrictedTokenIp';
}

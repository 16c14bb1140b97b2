import { Injectable } from '@angular/core';
import { LogoutErrorInterceptor } from './logout-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorInvalidTokenSignatureInterceptor extends LogoutErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorInvalidTokenSignatureInterceptor';
  override readonly errorType = 'InvalidTokenSignature';
}

import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorLockedInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorLockedInterceptor';
  readonly httpStatusCode = 423;

  handleError(error: HttpErrorResponse): Observable<never> {
    const { type, message } = gatewayErrorOf(error);
    const url = error.url ?? '';
    // Too many attempts to sign in: the login and password forms say so themselves.
    if ((type === 'Throttle' && url.includes('auth')) || url.endsWith('password')) return throwError(() => error);
    if (message) this.showFailure(message);
    else this.showLockedItem();
    return this.emptyResponse;
  }

  private showLockedItem(): void {
    this.toasts.error(
      this.translations.translate('shared.errors/labels.delete_failed.title'),
      this.translations.translate('shared.errors/labels.delete_failed.desc'),
    );
  }
}

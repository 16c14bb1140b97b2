import type { HttpHandler, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { catchError, defaultIfEmpty, of, switchMap, take } from 'rxjs';
import { I18nService } from '@core/i18n/i18n.service';
import { BaseInterceptor } from './base-interceptor';
import { SkipInterceptorHeader } from './skip-interceptor-header';

/** Asks the gateway for messages in the user's language. */
@Injectable({ providedIn: 'root' })
export class AcceptLanguageInterceptor extends BaseInterceptor {
  readonly interceptorName = SkipInterceptorHeader.language;
  private readonly i18n = inject(I18nService);

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler) {
    return this.i18n.getHttpAcceptLanguageHeader().pipe(
      take(1),
      catchError(() => of('')),
      defaultIfEmpty(''),
      switchMap((languages) =>
        next.handle(languages ? request.clone({ setHeaders: { 'Accept-Language': languages } }) : request),
      ),
    );
  }
}

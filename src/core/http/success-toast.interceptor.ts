import { type HttpHandler, type HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { tap } from 'rxjs';
import { ToastService } from '@core/platform/toast.service';
import { BaseInterceptor } from './base-interceptor';
import { SkipInterceptorHeader } from './skip-interceptor-header';

/** The answers that confirm a change, by method. */
const CONFIRMATIONS = new Map([
  ['POST', [201]],
  ['PUT', [200, 202]],
  ['PATCH', [200, 202]],
  ['DELETE', [200, 204]],
]);

/** Tells the user that a change has been saved. */
@Injectable({ providedIn: 'root' })
export class SuccessToastInterceptor extends BaseInterceptor {
  readonly interceptorName = SkipInterceptorHeader.statusCode;
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler) {
    const statuses = request.url.includes('auth') ? [] : (CONFIRMATIONS.get(request.method) ?? []);
    return next.handle(request).pipe(
      tap((event) => {
        if (event instanceof HttpResponse && statuses.includes(event.status))
          this.toasts.success(this.translations.translate('shared/labels.success.val'), '');
      }),
    );
  }
}

import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';
import type { ErrorHandlingResult, PartialErrorHandler } from './partial-error-handlers.token';
import { PermissionPolicyError } from './permission-policy-error';

/** Tells the member why a page stays closed and leads them home. */
@Injectable({ providedIn: 'root' })
export class ForbiddenRouteErrorHandler implements PartialErrorHandler {
  private readonly injector = inject(Injector);

  async handleError(error: unknown): Promise<ErrorHandlingResult> {
    if (!(error instanceof PermissionPolicyError)) return { isFullyHandled: false };
    const translations = this.injector.get(TranslocoService);
    this.injector
      .get(ToastService)
      .error(
        translations.translate('shared/labels.fail.val'),
        error.extra?.reason || translations.translate('modules.auth/labels.page_not_accessible.val'),
      );
    await this.injector.get(Router).navigateByUrl('/');
    return { isFullyHandled: true };
  }
}

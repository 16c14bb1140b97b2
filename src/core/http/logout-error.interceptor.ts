import type { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { ForcedLogoutService } from './forced-logout.service';
import { SharedStatusCodeErrorInterceptor } from './shared-status-code-error.interceptor';

/** Refusals after which only a new login helps. */
export abstract class LogoutErrorInterceptor extends SharedStatusCodeErrorInterceptor {
  readonly httpStatusCode: number = 401;
  /** What to report of a refusal that should never happen. */
  protected readonly report: string | null = null;
  private readonly forcedLogout = inject(ForcedLogoutService);

  handleError(error: HttpErrorResponse): Observable<never> {
    if (this.report) this.errorHandler.handleError(new DebugError(this.report, { original_error: error }));
    return this.forcedLogout.forgetLogin(error);
  }
}

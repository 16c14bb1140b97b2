import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, filter, map, switchMap, take, tap } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';
import { ToastService } from '@core/platform/toast.service';
import { ApiValidationError } from './api-validation-error';
import type { ProblemReport } from './problem-report';
import { PROBLEMS_REPORTING_ENABLED } from './problems-reporting-enabled.token';
import { ReportingApiService } from './reporting-api.service';

/** Lets the user tell the developers about a problem. */
@Injectable()
export class ProblemReportingService {
  private readonly injector = inject(Injector);
  private readonly api = inject(ReportingApiService);
  private readonly confirmService = inject(ConfirmService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly isEnabled = inject(PROBLEMS_REPORTING_ENABLED);

  reportProblem(report: ProblemReport): void {
    this.isEnabled()
      .pipe(
        take(1),
        filter(Boolean),
        switchMap(() => this.confirmAndSend(report)),
      )
      .subscribe((hasArrived) => (hasArrived ? this.giveThanks() : this.offerRetry(report)));
  }

  /** Ends without a value when the user turns away. */
  private confirmAndSend(report: ProblemReport): Observable<boolean> {
    return this.confirmService
      .confirm({
        message: 'shared.errors/actions.report_validation_error.title',
        description: 'shared.errors/actions.report_validation_error.desc',
      })
      .pipe(
        take(1),
        tap(() => this.errorHandler.handleError(report)),
        switchMap(() => this.api.reportProblem(report)),
        map(({ success }) => success),
      );
  }

  private giveThanks(): void {
    this.toasts.success(
      this.translations.translate('shared.errors/hints.report_validation_error_succeeded.title'),
      this.translations.translate('shared.errors/hints.report_validation_error_succeeded.desc'),
    );
  }

  private offerRetry(report: ProblemReport): void {
    this.injector.get(FailedReportFormService).open(report, () =>
      this.confirmAndSend(report).pipe(
        map((hasArrived) => {
          if (!hasArrived) throw this.createFormError();
          this.giveThanks();
        }),
      ),
    );
  }

  private createFormError(): ApiValidationError {
    return new ApiValidationError([
      {
        fieldPath: this.translations.translate('shared/labels.error.val'),
        validationError: this.translations.translate('shared.errors/hints.report_validation_error_failed.title'),
      },
    ]);
  }
}

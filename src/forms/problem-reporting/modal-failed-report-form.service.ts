import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { ProblemReport } from '@core/errors/problem-report';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { ProblemReportingFailedFormComponent } from './problem-reporting-failed-form.component';

@Injectable({ providedIn: 'root' })
export class ModalFailedReportFormService extends FailedReportFormService {
  private readonly modalForms = inject(ModalFormService);
  private readonly translations = inject(TranslocoService);

  open(report: ProblemReport, send: () => Observable<void>): void {
    this.modalForms.create({
      modalTitle$: this.translations.selectTranslate('shared.errors/hints.report_validation_error_failed.title'),
      formComponent: { standaloneComponent: ProblemReportingFailedFormComponent },
      formComponentParams: { reportProblemError: report },
      buttons: [{ type: 'submit', label$: this.translations.selectTranslate('shared/actions.try_again.val') }],
      afterSubmit$: send,
    });
  }
}

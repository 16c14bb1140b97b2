import { Injectable, Injector, inject } from '@angular/core';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';

/** A report hardly ever fails to arrive, so the form's code comes when one does. */
@Injectable({ providedIn: 'root' })
export class LazyFailedReportFormService extends FailedReportFormService {
  private readonly injector = inject(Injector);

  open(...report: Parameters<FailedReportFormService['open']>): void {
    void import('@forms/problem-reporting/modal-failed-report-form.service').then((m) =>
      this.injector.get(m.ModalFailedReportFormService).open(...report),
    );
  }
}

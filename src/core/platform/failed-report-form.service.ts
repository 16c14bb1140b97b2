import type { Observable } from 'rxjs';
import type { ProblemReport } from '@core/errors/problem-report';

/** Shows a problem report that didn't arrive, for the user to copy or to send again. */
export abstract class FailedReportFormService {
  /**
   * `send` speaks when the report has arrived, and the form closes. It ends without a value when the user has thought
   * better of it, and fails with what the form should show; both leave the form open.
   */
  abstract open(report: ProblemReport, send: () => Observable<void>): void;
}

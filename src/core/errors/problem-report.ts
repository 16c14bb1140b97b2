import { formatWireDateTime } from '@core/lib/format-wire-date';
import { ReportableError } from './reportable-error';

export interface ProblemReportData {
  /** Names the kind of problem. */
  shortcut: string;
  payload: Readonly<Record<string, unknown>>;
  /** The id in the body of a refused request. */
  http_error_response_uuid?: string | null;
}

/** A problem that the user tells the developers about. */
export class ProblemReport extends ReportableError<ProblemReportData & { device_datetime: string }> {
  constructor(message: string, data: ProblemReportData) {
    super(message, { ...data, device_datetime: formatWireDateTime(new Date()) });
    this.name = `[PROBLEM_REPORT]: ${data.shortcut}`;
  }

  get reportData(): Record<string, unknown> {
    return { ...this.extra, uuid: this.uuid };
  }
}

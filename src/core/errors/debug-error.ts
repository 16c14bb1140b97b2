import { ReportableError } from './reportable-error';

/** An unexpected situation that the app survives: report it and go on with a fallback. */
export class DebugError extends ReportableError {
  override name = 'DEBUG';
}

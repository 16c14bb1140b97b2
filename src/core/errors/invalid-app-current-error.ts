import { ReportableError } from './reportable-error';

/** The gateway didn't describe the app at its start. */
export class InvalidAppCurrentError extends ReportableError<{ errorMessage?: string | null }> {
  override name = 'InvalidAppCurrentError';
}

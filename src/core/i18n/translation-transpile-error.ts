import { ReportableError } from '@core/errors/reportable-error';

export interface TranslationTranspileFailure {
  originalError: unknown;
  translationKey: string;
  translationValue: unknown;
}

/** A text has message-format rules that don't compile or can't be applied. */
export class TranslationTranspileError extends ReportableError<TranslationTranspileFailure> {
  override name = 'TranslationTranspileError';
}

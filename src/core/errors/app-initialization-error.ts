import { ReportableError } from './reportable-error';

/** A step of the start-up chain has failed. */
export class AppInitializationError extends ReportableError<{ original_error: unknown }> {
  override name = 'AppInitializationError';

  constructor(readonly original_error: unknown) {
    super('App Initialization Failed!', { original_error });
  }
}

/** The user has closed the form of the one-time code. The message is the key of what to tell. */
export class OneTimeCodeMissingError extends Error {
  override name = 'OneTimeCodeMissingError';

  constructor() {
    super('modules.auth/hints.one_time_code_missing.val');
  }
}

export class InvalidSessionError extends Error {
  /** Without a cause the user has been told already. */
  constructor(cause?: unknown) {
    super('Current Session is invalid', { cause });
  }
}

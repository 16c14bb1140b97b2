import { customAlphabet } from 'nanoid';

const createUuid = customAlphabet('6789BCDFGHJKLMNPQRTWbcdfghjkmnpqrtwz', 64);

/** Base of the app's own errors: crash reports attach the id as a tag and every entry of `extra` as a context. */
export class ReportableError<T = unknown> extends Error {
  readonly uuid = createUuid();

  constructor(
    message: string,
    readonly extra?: T,
  ) {
    super(message);
  }
}

import { HttpError } from './http-error';

/** Failures that an interceptor has told the user about and passes on all the same. */
export const toldFailures = new WeakSet<object>();

/** Those of them for which an error page has taken the place of the page that asked. */
export const failuresOnErrorPages = new WeakSet<object>();

/** Nobody needs to hear of a failure twice. */
export const isTold = (failure: unknown): boolean =>
  failure instanceof HttpError || toldFailures.has(failure as object);

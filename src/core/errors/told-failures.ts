/** Failures that an interceptor has told the user about and passes on all the same. Nobody needs to hear of them twice. */
export const toldFailures = new WeakSet<object>();

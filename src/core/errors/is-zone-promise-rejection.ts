export interface ZonePromiseRejection extends Error {
  rejection: Error;
}

/** An unhandled rejection that was wrapped on its way here: report the `rejection` in its place. */
export function isZonePromiseRejection(error: unknown): error is ZonePromiseRejection {
  const { message, rejection } = (error ?? {}) as Partial<ZonePromiseRejection>;
  return typeof message === 'string' && /Uncaught \(in promise\):/i.test(message) && rejection instanceof Error;
}

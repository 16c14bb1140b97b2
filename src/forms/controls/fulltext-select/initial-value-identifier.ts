import { isPlainRecord } from '@core/lib/is-plain-record';

const KEY = 'ɵ_initial_value_identifier';

/** Stands for a value of which a form knows only the identifier; the control replaces it as soon as it can. */
export interface InitialValueIdentifier {
  [KEY]: unknown;
}

/** For the first value of a full-text select: one identifier, or a list of them. */
export function asInitialValueIdentifier<T>(identifier: T): InitialValueIdentifier | Extract<T, null | undefined> {
  if (identifier === null || identifier === undefined) return identifier as Extract<T, null | undefined>;
  return { [KEY]: identifier };
}

export function isInitialValueIdentifier(value: unknown): value is InitialValueIdentifier {
  return isPlainRecord(value) && Object.keys(value).join() === KEY;
}

export function identifierOf(value: InitialValueIdentifier): unknown {
  return value[KEY];
}

/** The languages that the app speaks. */
export enum LanguageId {
  czech = 'cs',
  english = 'en',
  german = 'de',
  slovak = 'sk',
  slovene = 'sl',
  polish = 'pl',
  russian = 'ru',
}

/**
 * Typed as `unknown[]` so that `includes` accepts a value of any type, such as a stored
 * preference.
 */
const LANGUAGE_IDS: readonly unknown[] = Object.values(LanguageId);

export function isLanguageId(value: unknown): value is LanguageId {
  return LANGUAGE_IDS.includes(value);
}

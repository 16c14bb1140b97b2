export const LANGUAGES = ['en', 'cs', 'de', 'pl', 'ru', 'sk', 'sl'] as const;
export type Language = (typeof LANGUAGES)[number];

/** One text in every language of the app. */
export type Texts = Record<Language, string>;

/** The seven texts in the order of LANGUAGES. */
export function texts(...inOrder: [string, string, string, string, string, string, string]): Texts {
  return Object.fromEntries(LANGUAGES.map((language, index) => [language, inOrder[index]])) as Texts;
}

/** The first language of an Accept-Language header that we speak; English when there is none. */
export function preferredLanguage(header = ''): Language {
  const asked = header.split(',').map((part) => part.trim().slice(0, 2).toLowerCase());
  return asked.map((code) => LANGUAGES.find((language) => language === code)).find(Boolean) ?? 'en';
}

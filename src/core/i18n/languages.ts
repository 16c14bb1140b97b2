import { LanguageId } from './language-id';

export interface LanguageDescription {
  /** The language's name in itself. */
  languageOriginalName: string;
  /** Whose texts stand in for missing ones. */
  fallbackLanguageId?: LanguageId;
  /** Only where it differs from the language's id. */
  translationsFileName?: string;
}

const fallbackLanguageId = LanguageId.english;

/** In the order in which the languages are offered. */
export const LANGUAGES: Readonly<Record<LanguageId, LanguageDescription>> = {
  [LanguageId.czech]: { languageOriginalName: 'Čeština', fallbackLanguageId },
  [LanguageId.english]: { languageOriginalName: 'English' },
  [LanguageId.german]: { languageOriginalName: 'Deutsch', fallbackLanguageId },
  [LanguageId.slovak]: { languageOriginalName: 'Slovenčina', fallbackLanguageId },
  [LanguageId.slovene]: { languageOriginalName: 'Slovenščina', fallbackLanguageId },
  [LanguageId.polish]: { languageOriginalName: 'Polski', fallbackLanguageId },
  [LanguageId.russian]: { languageOriginalName: 'Русский', fallbackLanguageId },
};

import type { DateFormatter } from '../date-formatter';

/** What the app needs of a language beside its texts. */
export interface LanguageData {
  /** The framework's rules for numbers and amounts; English ones are built in. */
  locale?: unknown[];
  dateFormatter: DateFormatter;
}

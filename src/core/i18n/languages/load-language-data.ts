/*
 * Fetches a language's data on demand and files it in two places: number rules in Angular's locale
 * registry, date formatters in a map shared by the whole module. Reading a formatter is
 * synchronous, so loading or registering must have finished for that same id.
 */
import { registerLocaleData } from '@angular/common';
import type { DateFormatter } from '../date-formatter';
import { LanguageId, isLanguageId } from '../language-id';
import type { LanguageData } from './language-data';

/** Only the chosen language weighs on the start. */
const LANGUAGE_DATA: Readonly<Record<LanguageId, () => Promise<LanguageData>>> = {
  [LanguageId.czech]: () => import('./czech').then(({ czech }) => czech),
  [LanguageId.english]: () => import('./english').then(({ english }) => english),
  [LanguageId.german]: () => import('./german').then(({ german }) => german),
  [LanguageId.slovak]: () => import('./slovak').then(({ slovak }) => slovak),
  [LanguageId.slovene]: () => import('./slovene').then(({ slovene }) => slovene),
  [LanguageId.polish]: () => import('./polish').then(({ polish }) => polish),
  [LanguageId.russian]: () => import('./russian').then(({ russian }) => russian),
};

const dateFormatters = new Map<string, DateFormatter>();

/** Loads how a language writes numbers, amounts and dates. Unknown languages write dates the Czech way. */
export async function loadLanguageData(id: string): Promise<void> {
  const data = await LANGUAGE_DATA[isLanguageId(id) ? id : LanguageId.czech]();
  // For an id outside `LanguageId`, say "fr", the Czech date formatter is stored under "fr", but
  // the Czech number rules are held back.
  registerLanguageData(id, isLanguageId(id) ? data : { dateFormatter: data.dateFormatter });
}

export function registerLanguageData(id: string, { locale, dateFormatter }: LanguageData): void {
  if (locale) registerLocaleData(locale, id);
  // Registering an id again replaces its earlier formatter.
  dateFormatters.set(id, dateFormatter);
}

export function loadedDateFormatter(id: string): DateFormatter {
  const formatter = dateFormatters.get(id);
  // Fails loudly rather than falling back, so a read that comes before loading is noticed.
  if (!formatter) throw new Error(`The language data of "${id}" has not been loaded.`);
  return formatter;
}

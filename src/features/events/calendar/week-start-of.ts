import type { Day } from 'date-fns';
import { loadedDateFormatter } from '@core/i18n/languages/load-language-data';

/** On which day weeks start in a language, from 0 for Sunday. */
export const weekStartOf = (localeId: string): Day =>
  loadedDateFormatter(localeId).dateFnsLocale.options?.weekStartsOn ?? 0;

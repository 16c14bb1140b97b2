import { InjectionToken } from '@angular/core';

export interface TranslationsConfiguration {
  /** Shows missing texts as their keys and logs them, in place of the fallback language's text. */
  traceEmptyTranslations: boolean;
}

export const TRANSLATIONS_CONFIGURATION = new InjectionToken<TranslationsConfiguration>('TRANSLATIONS_CONFIGURATION');

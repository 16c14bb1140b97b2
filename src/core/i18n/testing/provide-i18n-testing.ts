/*
 * Sets up translations for tests without fetching anything: the given texts come from an in-memory
 * loader that returns them for whichever language is asked for. An app initializer loads them as
 * English.
 */
import { type EnvironmentProviders, LOCALE_ID, type Provider, inject, provideAppInitializer } from '@angular/core';
import { TRANSLOCO_LOADER, type Translation, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { LanguageId } from '../language-id';
import { english } from '../languages/english';
import { registerLanguageData } from '../languages/load-language-data';
import { TranslationsRootModule } from '../translations-root.module';

/** For tests: English dates and amounts, and the given texts. A text that isn't given shows its key. */
export function provideI18nTesting(texts: Translation = {}): (Provider | EnvironmentProviders)[] {
  // Registers from a static import, so `loadedDateFormatter` works for English at once, with no
  // `loadLanguageData` to await.
  registerLanguageData(LanguageId.english, english);
  return [
    TranslationsRootModule.forRoot().providers ?? [],
    { provide: LOCALE_ID, useValue: LanguageId.english },
    { provide: TRANSLOCO_LOADER, useValue: { getTranslation: () => of(texts) } },
    provideAppInitializer(() => inject(TranslocoService).load(LanguageId.english)),
  ];
}

import { type ModuleWithProviders, NgModule, inject } from '@angular/core';
import {
  TRANSLOCO_CONFIG,
  TRANSLOCO_TRANSPILER,
  type TranslocoConfig,
  provideTransloco,
  translocoConfig,
} from '@jsverse/transloco';
import { ExtraVariablesMessageFormatTranspiler } from './extra-variables-message-format-transpiler';
import { HttpAcceptLanguageHeaderService } from './http-accept-language-header.service';
import { I18nService } from './i18n.service';
import { LANGUAGES } from './languages';
import { TRANSLATIONS_CONFIGURATION } from './translations-configuration.token';
import { TranslationsHttpLoader } from './translations-http-loader';

/** Sets up the translation library. `I18nService` chooses the language and loads its texts. */
@NgModule()
export class TranslationsRootModule {
  static forRoot(): ModuleWithProviders<TranslationsRootModule> {
    return {
      ngModule: TranslationsRootModule,
      providers: [
        provideTransloco({ config: {}, loader: TranslationsHttpLoader }),
        { provide: TRANSLOCO_CONFIG, useFactory: provideConfiguration },
        { provide: TRANSLOCO_TRANSPILER, useClass: ExtraVariablesMessageFormatTranspiler },
        { provide: HttpAcceptLanguageHeaderService, useExisting: I18nService },
      ],
    };
  }
}

function provideConfiguration(): TranslocoConfig {
  const isTracing = !!inject(TRANSLATIONS_CONFIGURATION, { optional: true })?.traceEmptyTranslations;
  return translocoConfig({
    availableLangs: Object.keys(LANGUAGES),
    reRenderOnLangChange: false,
    prodMode: !isTracing,
    missingHandler: { useFallbackTranslation: !isTracing },
    flatten: { aot: true },
  });
}

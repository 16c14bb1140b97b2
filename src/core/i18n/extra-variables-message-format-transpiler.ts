import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import type { TranspileParams } from '@jsverse/transloco';
import { MessageFormatTranspiler } from '@jsverse/transloco-messageformat';
import { ExtraTranslationsVariablesService } from './extra-translations-variables.service';
import { TranslationTranspileError } from './translation-transpile-error';

const NOTHING = /(?!)/;

/** Applies the message-format rules of a text to the caller's parameters and the variables that every text may use. */
@Injectable()
export class ExtraVariablesMessageFormatTranspiler extends MessageFormatTranspiler {
  private readonly extraVariables = inject(ExtraTranslationsVariablesService);
  private readonly injector = inject(Injector);

  /**
   * The library would first fill placeholders of its own in double braces. Texts have none, but nested rules end in
   * double braces: "{clubName, select, null {} other {{clubName}}}".
   */
  protected override get interpolationMatcher(): RegExp {
    return NOTHING;
  }

  override transpile(text: TranspileParams): unknown {
    const params = { ...text.params, ...this.extraVariables.getExtraTranslationsVariables() };
    try {
      return super.transpile({ ...text, params });
    } catch (originalError) {
      this.report(originalError, text);
      return text.value;
    }
  }

  /** A broken text must not take its screen with it. */
  private report(originalError: unknown, { key, value }: TranspileParams): void {
    const failure = { originalError, translationKey: key, translationValue: value };
    const error = new TranslationTranspileError('Transpiling message failed, using fallback value.', failure);
    this.injector.get(ErrorHandler).handleError(error);
  }
}

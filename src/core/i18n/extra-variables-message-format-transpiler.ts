import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import type { TranslocoTranspiler, TranspileParams } from '@jsverse/transloco';
import { ExtraTranslationsVariablesService } from './extra-translations-variables.service';
import { formatMessage } from './format-message';
import { LanguageId } from './language-id';
import { type Message, parseMessage } from './parse-message';
import { TranslationTranspileError } from './translation-transpile-error';

/** Applies the message-format rules of a text to the caller's parameters and the variables that every text may use. */
@Injectable()
export class ExtraVariablesMessageFormatTranspiler implements TranslocoTranspiler {
  private readonly extraVariables = inject(ExtraTranslationsVariablesService);
  private readonly injector = inject(Injector);
  private readonly messages = new Map<string, Message>();
  private language: string = LanguageId.czech;

  onLangChanged(language: string): void {
    this.language = language;
  }

  transpile(text: TranspileParams): unknown {
    const { value, params } = text;
    if (typeof value !== 'string') return value;
    try {
      const variables = this.extraVariables.getExtraTranslationsVariables();
      return formatMessage(this.messageOf(value), { ...params, ...variables }, this.language);
    } catch (originalError) {
      this.report(originalError, text);
      return value;
    }
  }

  private messageOf(text: string): Message {
    const message = this.messages.get(text) ?? parseMessage(text);
    this.messages.set(text, message);
    return message;
  }

  /** A broken text must not take its screen with it. */
  private report(originalError: unknown, { key, value }: TranspileParams): void {
    const failure = { originalError, translationKey: key, translationValue: value };
    const error = new TranslationTranspileError('Transpiling message failed, using fallback value.', failure);
    this.injector.get(ErrorHandler).handleError(error);
  }
}

import type { Language, Texts } from './languages.ts';
import { REFUSAL_STATUS, type RefusalType } from './refusal-status.ts';
import { REFUSAL_TEXTS } from './refusal-texts.ts';

export type FieldErrors = Record<string, string | { message: string; languages: Record<string, string> }>;

/** An answer that says no: throw it from anywhere in an endpoint. */
export class Refusal extends Error {
  readonly type: RefusalType;
  readonly errors?: FieldErrors;
  private readonly texts: Partial<Texts>;

  constructor(type: RefusalType, details: { message?: string | Partial<Texts>; errors?: FieldErrors } = {}) {
    super(type);
    this.type = type;
    this.errors = details.errors;
    this.texts = typeof details.message === 'string' ? { en: details.message } : (details.message ?? {});
  }

  get status(): number {
    return REFUSAL_STATUS[this.type];
  }

  messageIn(language: Language): string | undefined {
    return this.texts[language] ?? this.texts.en ?? REFUSAL_TEXTS[this.type]?.[language];
  }
}

/** Refuses the form with one message a field. */
export const invalid = (errors: FieldErrors): Refusal => new Refusal('ValidationError', { errors });

import type { Language, Texts } from './languages.ts';
import { REFUSAL_TEXTS } from './refusal-texts.ts';

const STATUS = {
  BadRequest: 400,
  MissingToken: 401,
  ExpiredAccessToken: 401,
  ExpiredRefreshToken: 401,
  WrongGuard: 401,
  InvalidToken: 401,
  InvalidTokenSignature: 401,
  InactiveSession: 401,
  InactiveUser: 401,
  InvalidCredentials: 401,
  TokenMismatch: 403,
  Unauthorized: 403,
  NoActiveMember: 403,
  InvalidPin: 403,
  NotFound: 404,
  ClubNotFound: 404,
  MethodNotAllowed: 405,
  Conflict: 409,
  ValidationError: 422,
  ConditionsNotMet: 422,
  LimitReached: 422,
  Locked: 423,
  Throttle: 423,
  ExpiredInvitation: 498,
  ServerError: 500,
} as const;

export type RefusalType = keyof typeof STATUS;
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
    return STATUS[this.type];
  }

  messageIn(language: Language): string {
    return this.texts[language] ?? this.texts.en ?? REFUSAL_TEXTS[this.type][language];
  }
}

/** Refuses the form with one message a field. */
export const invalid = (errors: FieldErrors): Refusal => new Refusal('ValidationError', { errors });

import type { Observable } from 'rxjs';

export type TranslationVariables = Readonly<Record<string, unknown>>;

export interface ConfirmOptions {
  /** Translation key of the question. */
  message: string;
  /** Translation key of the text under it. */
  description?: string;
  /** Fills the variable `name` of both. */
  entityName?: string | null;
  translationIds?: TranslationVariables;
}

export interface SingleButtonConfirmOptions {
  message: string;
  description?: string;
  confirmMessage: string;
  translationVariables?: TranslationVariables;
}

export interface ConfirmOrDeclineOptions extends SingleButtonConfirmOptions {
  declineMessage: string;
}

/** Asks before something is done. A stream that ends without a value means that the user turned away. */
export abstract class ConfirmService {
  abstract confirm(options: ConfirmOptions): Observable<void>;
  abstract confirmWithSingleButton(options: SingleButtonConfirmOptions): Observable<void>;
  abstract confirmOrDecline(options: ConfirmOrDeclineOptions): Observable<boolean>;
}

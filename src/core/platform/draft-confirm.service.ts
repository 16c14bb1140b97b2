import type { Observable } from 'rxjs';

export interface DraftConfirmOptions {
  /** Translation keys. */
  message: string;
  description?: string;
  /** Of the record that was begun. */
  reference_type: number;
}

/** Asks what becomes of a text that was begun. The feature that keeps drafts says how one is stored. */
export abstract class DraftConfirmService<Draft = unknown> {
  /** True lets the form close; the stream ends without a value when the user turns back to it. */
  abstract saveOrOpenDraftDialog(options: DraftConfirmOptions, draft: Draft): Observable<boolean>;

  protected abstract createDraft$(draft: Draft): Observable<boolean>;
}

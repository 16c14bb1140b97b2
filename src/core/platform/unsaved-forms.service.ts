/** Knows whether leaving a page would throw away what was typed there. Provided where forms ask for that protection. */
export abstract class UnsavedFormsService {
  /** Asks all forms of the page, or the one of that id. */
  abstract canDeactivate(formId?: string): boolean;
  /** The same of all forms, without disturbing whoever is typing. */
  abstract hasInput(): boolean;
  abstract touchedForms(): readonly object[];
  /**
   * Whoever leaves a page has given up what was typed there. The page may stay alive in its tab: nobody is asked about the same
   * words again.
   */
  abstract giveUpPages(): void;
}

/** Knows whether leaving a page would throw away what was typed there. Provided where forms ask for that protection. */
export abstract class UnsavedFormsService {
  /** Asks all forms of the page, or the one of that id. */
  abstract canDeactivate(formId?: string): boolean;
  /** The same of all forms, without disturbing whoever is typing. */
  abstract hasInput(): boolean;
  abstract touchedForms(): readonly object[];
  /** The page may stay alive in its tab. Its words then hold nobody elsewhere, and are asked about again where they stand. */
  abstract leavePage(): void;
}

/** Knows whether leaving a page would throw away what was typed there. Provided where forms ask for that protection. */
export abstract class UnsavedFormsService {
  /** Asks all forms of the page, or the one of that id. */
  abstract canDeactivate(formId?: string): boolean;
  /** The same of all forms, without disturbing whoever is typing. */
  abstract hasInput(): boolean;
}

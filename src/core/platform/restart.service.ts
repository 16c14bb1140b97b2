/** Starts the app anew, behind its splash screen: the one way to another login, member or language. */
export abstract class RestartService {
  /** Opens the address, or the first page without one. Whatever runs goes on until the page is replaced. */
  abstract restart(url?: string): void;
}

/** A reload that the user has asked for. */
export interface RefresherAction {
  /** To be called when the reload has ended, also when it failed. */
  complete: () => void;
}

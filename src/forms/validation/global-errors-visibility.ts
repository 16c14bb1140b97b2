/** Which messages of the gateway are also listed for the form as a whole. */
export enum GlobalErrorsVisibility {
  none = 0,
  all = 1,
  /** Those about fields that the form doesn't have. */
  onlyUnknown = 2,
}

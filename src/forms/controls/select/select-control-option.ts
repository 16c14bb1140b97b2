/** One thing to choose. */
export interface SelectControlOption<V = unknown> {
  /** What the control's value holds for it: an identifier or a whole record. */
  value: V;
  label: string;
  /** Shown, but not to be chosen. */
  isDisabled?: boolean;
  /** The record that the option was made from, for templates of options. */
  originalValue?: unknown;
}

export type SelectMode = 'default' | 'multiple';

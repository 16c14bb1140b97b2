/** Chosen like an option, it empties the control. */
export const CLEAR_VALUE = '__CLEAR__';

/** Chosen alone or among other values. */
export function isClearing(choice: unknown): boolean {
  return choice === CLEAR_VALUE || (Array.isArray(choice) && choice.includes(CLEAR_VALUE));
}

/** What the control holds after a choice. */
export function valueOfChoice(choice: unknown): unknown {
  if (!isClearing(choice)) return choice;
  return Array.isArray(choice) ? [] : null;
}

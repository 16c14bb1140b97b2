/** The numbers of a stored list; a value that is none, or no list, counts for nothing. */
export const numbersIn = (value: unknown): number[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'number') : [];

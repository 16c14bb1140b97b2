/** The new choice in the order of the old one; what was not there before comes last. */
export function keepOrder<T>(previous: readonly T[], next: readonly T[]): T[] {
  return [...previous.filter((item) => next.includes(item)), ...next.filter((item) => !previous.includes(item))];
}

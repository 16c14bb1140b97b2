/**
 * Tells whether a moment lies strictly before the current one; without a date the answer is false.
 */
export function isPastDate(date: Date | null | undefined): boolean {
  return !!date && date.getTime() < Date.now();
}

/** Truthiness; the texts 'false' and '0' are true. */
export function castToBoolean(value: unknown): boolean {
  return !!value;
}

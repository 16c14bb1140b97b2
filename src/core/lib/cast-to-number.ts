/** The number in a value: '12' gives 12, '' and false 0, true 1; null when there is none. */
export function castToNumber(value: unknown): number | null {
  const number = Number(value);
  return Number.isNaN(number) ? null : number;
}

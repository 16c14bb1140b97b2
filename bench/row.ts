/** One line of the table. */
export interface Row {
  what: string;
  measured: number;
  /** At most. */
  limit: number;
  unit: 'kB' | 'MB' | 'requests' | 'times';
}

export function median(numbers: readonly number[]): number {
  return [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
}

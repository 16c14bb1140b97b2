/** Whether both are there and would be written alike. */
export function isJsonEqual(one: unknown, other: unknown): boolean {
  return !!one && !!other && JSON.stringify(one) === JSON.stringify(other);
}

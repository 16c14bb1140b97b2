export function castToArray(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

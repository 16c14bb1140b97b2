/** The value at a dotted path. A missing step gives null, or nothing at all when `absentWhenMissing`. */
export function getByPath(value: unknown, path: string, absentWhenMissing = false): unknown {
  const keys = path.split('.');
  const last = keys.pop() ?? '';
  const missing = absentWhenMissing ? undefined : null;
  let current = value;
  for (const key of keys) {
    if (!current) return missing;
    current = (current as Record<string, unknown>)[key];
  }
  return current ? (current as Record<string, unknown>)[last] : missing;
}

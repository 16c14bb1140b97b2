export function invertRecord<K extends string, V extends PropertyKey>(record: Record<K, V>): Record<V, K> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [value, key])) as Record<V, K>;
}

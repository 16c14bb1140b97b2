/** Where the cache keeps the answers about one kind of records. Whoever changes such records clears it. */
export function dataSourceCacheEndpoint(endpoint: string, source: number | string): string {
  return `${endpoint}_${source}`;
}

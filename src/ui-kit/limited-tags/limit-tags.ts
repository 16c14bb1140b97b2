/** The last place counts what has none. */
export function limitTags(items: readonly string[], count: number): readonly string[] {
  if (items.length <= count) return items;
  return [...items.slice(0, count - 1), `+ ${items.length + 1 - count}`];
}

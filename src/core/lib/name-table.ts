/** Constants for names of the gateway; each stands for its own text. */
export function nameTable<const Name extends string>(...names: readonly Name[]): Readonly<{ [N in Name]: N }> {
  return Object.fromEntries(names.map((name) => [name, name])) as { [N in Name]: N };
}

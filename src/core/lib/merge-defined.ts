/** A copy of the first record with the entries of the second; absent values don't overwrite, null does. */
export function mergeDefined<T extends object, U extends object>(base: T, changes: U): T & U {
  const defined = Object.entries(changes).filter(([, value]) => value !== undefined);
  return { ...base, ...Object.fromEntries(defined) } as T & U;
}

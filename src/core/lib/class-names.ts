export type ClassNamesPart = string | boolean | null | undefined | Record<string, unknown>;

/** A class list of texts and of the keys whose values are truthy. */
export function classNames(...parts: readonly ClassNamesPart[]): string {
  return parts
    .flatMap((part) => {
      if (!part || part === true) return [];
      return typeof part === 'string' ? [part] : Object.keys(part).filter((key) => part[key]);
    })
    .join(' ');
}

export interface RedactedPath {
  placeholder: string;
  /** The path with its indexes, such as 'items.2'. */
  original: string;
  /** The path whose indexes are replaced, such as 'items.@.name'. */
  redacted: string;
  returnOnlyContiguousPart?: boolean;
}

/** Puts the indexes of one path into another that begins alike: 'items.2' and 'items.@.name' give 'items.2.name'. */
export function fillRedactedPath(path: RedactedPath): string | undefined {
  const { placeholder, original, redacted, returnOnlyContiguousPart } = path;
  const pattern = original.replace(/\d+/g, () => placeholder);
  if (!redacted.startsWith(pattern)) return undefined;
  return returnOnlyContiguousPart ? redacted.replace(`${pattern}.`, '') : original + redacted.slice(pattern.length);
}

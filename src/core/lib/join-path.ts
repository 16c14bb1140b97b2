import { trimChar } from './trim-char';

export type PathPart = string | number | null | undefined;

/** An absolute path of all parts that are not empty: 'a/' and '/b/c/' give '/a/b/c'. */
export function joinPath(...parts: readonly PathPart[]): string {
  return (
    parts
      .map((part) => trimChar(String(part ?? ''), '/'))
      .filter(Boolean)
      .map((part) => `/${part}`)
      .join('') || '/'
  );
}

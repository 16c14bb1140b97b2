/**
 * Joins texts and drops what one begins with when the one before already ends in it:
 * 'h/api/v2/', '/' and 'auth/login' give 'h/api/v2/auth/login'.
 */
export function concatWithOverlap(...texts: readonly string[]): string {
  return texts.reduce((joined, next) => joined + withoutOverlap(joined, next), '');
}

function withoutOverlap(before: string, after: string): string {
  let end = before;
  let rest = after;
  while (end) {
    const found = rest.indexOf(end.slice(-1));
    const prefix = rest.slice(0, found + 1);
    if (found < 0 || !end.endsWith(prefix)) break;
    end = end.slice(0, -prefix.length);
    rest = rest.slice(prefix.length);
  }
  return rest;
}

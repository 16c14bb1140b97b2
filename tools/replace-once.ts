/** Like `replace`, but fails when there is nothing to replace: a build must not lose a part without a word. */
export function replaceOnce(text: string, part: string, replacement: string): string {
  if (!text.includes(part)) throw new Error(`The build no longer holds ${part}`);
  return text.replace(part, () => replacement);
}

/** Blanks and line breaks come in several spellings, which nobody sees. */
export function isSameText(a: string, b: string): boolean {
  return toComparable(a) === toComparable(b);
}

function toComparable(text: string): string {
  return text.replace(/\u00a0|&nbsp;/g, ' ').replace(/\r\n?/g, '\n');
}

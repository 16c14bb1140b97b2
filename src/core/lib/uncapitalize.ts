/** The text with a small letter at its beginning, as within a sentence. The nouns of some languages stay capital. */
export function uncapitalize(text: string): string {
  return text.charAt(0).toLowerCase() + text.slice(1);
}

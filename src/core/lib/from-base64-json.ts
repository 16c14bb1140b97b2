/** Reads what `toBase64Json` wrote; malformed input throws. */
export function fromBase64Json(text: string): unknown {
  const bytes = Uint8Array.from(atob(text), (char) => char.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}

/** An http(s) address whose host has a dot and ends in letters. */
export function isAbsoluteHttpUrl(text: string): boolean {
  if (!URL.canParse(text)) return false;
  const { protocol, hostname } = new URL(text);
  return /^https?:$/.test(protocol) && /.\.[a-z]+$/i.test(hostname);
}

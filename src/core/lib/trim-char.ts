/** Removes white space, then runs of `char`, then white space again from both ends; anything but a text comes back as it is. */
export function trimChar<T>(value: T, char: string): T {
  if (typeof value !== 'string') return value;
  let text = value.trim();
  while (char && text.startsWith(char)) text = text.slice(char.length);
  while (char && text.endsWith(char)) text = text.slice(0, -char.length);
  return text.trim() as T;
}

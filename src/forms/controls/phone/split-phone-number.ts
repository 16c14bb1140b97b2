export interface SplitPhoneNumber {
  dialCode: string;
  phoneNumber: string;
}

/**
 * A pasted number as it was meant: phones copy those of their contacts between invisible marks, and "(+420)777123456" is
 * how the app itself shows them.
 */
export function tidyPhoneNumber(text: string): string {
  return text.replace(/\p{Cf}/gu, '').replace(/^\s*(?:\((\+\d+)\)|(?=\+|00))/, '$1');
}

/** Whether a text could begin with a dial code: "+4207" or "0042". */
export function mayBeginWithDialCode(text: string): boolean {
  return text.startsWith('00') ? text.length > 2 : text.startsWith('+') && text.length > 3;
}

/**
 * Takes the first dial code that the text begins with from the number. Digits after the cursor were there before: who
 * types "+420" in front of "777 123 456" doesn't mean the "+7" that the text begins with in the meantime.
 */
export function splitPhoneNumber(
  text: string,
  dialCodes: readonly string[],
  cursor = text.length,
): SplitPhoneNumber | null {
  const prefix = text.startsWith('00') ? '00' : '+';
  const dialCode = dialCodes.find((code) => text.startsWith(prefix + code.slice(1)));
  if (!dialCode) return null;
  const length = prefix.length + dialCode.length - 1;
  return cursor < length ? null : { dialCode, phoneNumber: text.slice(length) };
}

export function formatDialCode(dialCode: string | number): string {
  return `+${dialCode}`;
}

/** The gateway gives "+420", and is asked for 420. */
export function digitsOfDialCode(dialCode: string): number | null {
  const digits = dialCode.slice(1);
  return digits ? Number(digits) : null;
}

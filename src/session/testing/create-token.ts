/** A token as the gateway issues it, but for the signature, which the phone never checks. */
export function createToken(claims: Record<string, unknown>): string {
  return ['{}', JSON.stringify(claims), 'signature'].map((part) => btoa(part).replace(/=+$/, '')).join('.');
}

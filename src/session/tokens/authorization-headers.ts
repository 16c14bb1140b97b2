/** Empty without a bearer. */
export function authorizationHeaders(bearer: string | null | undefined): Record<string, string> {
  return bearer ? { Authorization: bearer } : {};
}

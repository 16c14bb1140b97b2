const REFUSED = /^\/?(login|login-resurgences|invitation|lost-password|registration|errors)/;

/** The address to come back to after signing in, or nothing when it would lead into the sign-in pages again. */
export function safeReturnUrl(url: string | null | undefined): string | undefined {
  return url && url !== '/' && !REFUSED.test(url) ? url : undefined;
}

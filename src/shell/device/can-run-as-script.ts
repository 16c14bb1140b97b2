/** Whether the web view would run the address as part of the app, beside the stored tokens. */
export function canRunAsScript(url: string): boolean {
  return /^(javascript|vbscript|data):/i.test(url.replace(/[\s\p{Cc}]/gu, ''));
}

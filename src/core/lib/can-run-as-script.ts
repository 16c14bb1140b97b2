/** So the framework begins the address of a link that it has found to be a script. */
const MARKED = 'unsafe';

/** Whether the web view could run the address as part of the app, beside the stored tokens, or show the phone's files. */
export function canRunAsScript(url: string): boolean {
  return ['data', 'blob', 'file', MARKED].includes(schemeOf(url)) || isScript(url);
}

/** For links that only save what they lead to: a picture's own data are harmless there. */
export function isScript(url: string): boolean {
  return ['javascript', 'vbscript'].includes(schemeOf(url));
}

/** Browsers read over blanks and control characters. */
function schemeOf(url: string): string {
  return url
    .replace(/[\s\p{Cc}]/gu, '')
    .split(':', 1)[0]
    .toLowerCase();
}

import { bytes, created } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import { type RouteTable, anyone } from '../core/routes.ts';

interface Report {
  id: number;
  [field: string]: unknown;
}
const problemReports = collection<Report>('problem-reports');

/** The bot protection's script. It takes everybody for a person, unless the answer for the token is a scripted no. */
const CAPTCHA = `const tokens = new URL('captcha-tokens', document.currentScript?.src ?? location.href);
window.grecaptcha = {
  ready: (callback) => callback(),
  execute: async (key, { action }) => {
    const answer = await fetch(tokens + '?action=' + encodeURIComponent(action));
    if (!answer.ok) throw new Error('The bot protection refuses a token.');
    return (await answer.json()).token;
  },
};`;

/** What the app tells and doesn't wait for. Tests read it in the request log. */
export const routes: RouteTable = {
  'POST statistics/links': ({ filled }) => (filled('link_url'), {}),
  'POST problem-reports': anyone(({ records, body }) => created(records(problemReports).add(body))),
  'POST /api/{project}/envelope': anyone(() => ({})),
  'GET /server/captcha.js': anyone(() => bytes(CAPTCHA, 'text/javascript')),
  'GET /server/captcha-tokens': anyone(({ search }) => ({ token: `person-${search.get('action')}` })),
};

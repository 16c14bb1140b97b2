import { bytes, created } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import { type RouteTable, anyone } from '../core/routes.ts';

interface Report {
  id: number;
  [field: string]: unknown;
}
const problemReports = collection<Report>('problem-reports');

/** The bot protection's script: it takes everybody for a person. */
const CAPTCHA = `window.grecaptcha = {
  ready: (callback) => callback(),
  execute: (key, { action }) => Promise.resolve('person-' + action),
};`;

/** What the app tells and doesn't wait for. Tests read it in the request log. */
export const routes: RouteTable = {
  'POST statistics/links': ({ filled }) => (filled('link_url'), {}),
  'POST problem-reports': anyone(({ records, body }) => created(records(problemReports).add(body))),
  'POST /api/{project}/envelope': anyone(() => ({})),
  'GET /server/captcha.js': anyone(() => bytes(CAPTCHA, 'text/javascript')),
};

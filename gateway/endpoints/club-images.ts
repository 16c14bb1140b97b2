import { bytes } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { crest } from '../data/drawings/crest.ts';

export const routes: RouteTable = {
  'GET /server/logo': anyone(logo),
  'GET /server/app-logo': anyone(logo),
  'GET /server/icon': anyone(logo),

  /** Pictures that stand in for missing ones. */
  'GET /tarnfold-static-assets/{build}/images/placeholders/{name}': anyone(() => bytes(PLACEHOLDER, 'image/svg+xml')),
  'GET /tarnfold-static-assets/{build}/images/payment-methods/{name}': anyone(({ params }) =>
    bytes(paymentMethod(params['name'].replace(/\.\w+$/, '')), 'image/svg+xml'),
  ),
};

/** Pages that aren't signed in name the club in the query. */
function logo(context: Context) {
  const id = context.search.get('club-identifier')?.split('/')[0];
  return bytes(crest((id && context.world.club(id)) || context.club), 'image/svg+xml', {
    'Cache-Control': 'public, max-age=86400',
  });
}

const PLACEHOLDER = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 200" fill="none" stroke="#9AA5B1" stroke-width="6" stroke-linejoin="round"><path fill="#EEF1F4" stroke="none" d="M0 0h320v200H0z"/><path d="M110 60h100v80H110zm0 62 28-28 20 20 22-26 30 32"/><circle cx="134" cy="82" r="7"/></svg>`;

/** A plain card with the name of what it stands for. */
const paymentMethod = (name: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 60"><rect x=".5" y=".5" width="95" height="59" rx="8" fill="#fff" stroke="#C9D1D9"/><text x="48" y="35" fill="#4A5560" font-family="system-ui,sans-serif" font-size="14" font-weight="600" text-anchor="middle">${name.replace(/[^\w-]/g, '')}</text></svg>`;

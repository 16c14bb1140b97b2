import { bytes } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { crest } from '../data/drawings/crest.ts';

export const routes: RouteTable = {
  'GET /server/logo': anyone(logo),
  'GET /server/app-logo': anyone(logo),
  'GET /server/icon': anyone(logo),
};

/** Pages that aren't signed in name the club in the query. */
function logo(context: Context) {
  const id = context.search.get('club-identifier')?.split('/')[0];
  return bytes(crest((id && context.world.club(id)) || context.club), 'image/svg+xml', {
    'Cache-Control': 'public, max-age=86400',
  });
}

import { noContent } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import { now } from '../core/dates.ts';
import { type Managed, crud } from '../core/crud.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';
import { BAKERY } from '../data/drawings/adverts.ts';

interface Banner {
  id: number;
  title: string;
  url: string;
  image_id: number;
  /** 0 wide on a desktop, 1 wide on a phone, 2 square */
  placement: number;
  is_active: boolean;
  team_ids: number[];
  [field: string]: unknown;
}

const banners = collection<Banner>('banners', ({ club }) =>
  [1, 2].map((placement, index) => ({
    id: index + 1,
    title: club.id === 12 ? 'Summer camp in the hills' : 'Run the Hilltop Mile',
    url: String(club['web_url']),
    click_url: String(club['web_url']),
    image_id: 8 + index,
    target: 1,
    placement,
    created_at: now(),
    updated_at: now(),
    views_count: 120,
    clicks_count: 14,
    is_active: true,
    state: 1,
    deleted_at: null,
    range: null,
    team_ids: [],
    team_group_ids: [],
  })),
);

const BAKERY_PLACES = ['0', '5', '9'];

/** Members don't see how often a banner was opened. A banner without teams is for everybody. */
const memberView: View<Banner> = {
  filters: {
    team_id: ({ team_ids }, value) => !team_ids.length || team_ids.includes(Number(value)),
  },
  always: () => ({ views_count: undefined, clicks_count: undefined, url: undefined, state: undefined }),
};

const managed: Managed<Banner> = {
  collection: banners,
  module: 'banners',
  required: ['title', 'url', 'image_id'],
  defaults: ({ url }) => ({ click_url: url, views_count: 0, clicks_count: 0, created_at: now(), deleted_at: null }),
};

export const routes: RouteTable = {
  'GET banners': needs('banners', 'access', (context) => {
    const active = context
      .records(banners)
      .all()
      .filter(({ is_active }) => is_active);
    return listed(context, active, memberView);
  }),
  'GET banners/{id}': (context) => shown(context, context.record(banners, context.params.id), memberView),
  ...crud('management/banners', managed),
  /** A partner's picture, for some places in the app. */
  'GET ppc-banners/{place}': ({ params }) =>
    BAKERY_PLACES.includes(params.place)
      ? { url: 'https://bakery.example.org', mime_type: 'image/svg+xml', content: BAKERY }
      : noContent(),
};

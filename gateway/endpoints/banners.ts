import { collection } from '../core/collection.ts';
import { now } from '../core/dates.ts';
import { type Managed, crud } from '../core/crud.ts';
import { type View, listed, shown } from '../core/lists.ts';
import type { RouteTable } from '../core/routes.ts';

interface Banner {
  id: number;
  title: string;
  url: string;
  image_id: number;
  /** 0 wide on a desktop, 1 wide on a phone, 2 square */
  placement: number;
  is_active: boolean;
  [field: string]: unknown;
}

const banners = collection<Banner>('banners', ({ club }) =>
  [1, 2].map((placement, index) => ({
    id: index + 1,
    title: club.id === 12 ? 'Summer camp in the hills' : 'Run the Hilltop Mile',
    url: String(club['web_url']),
    click_url: String(club['web_url']),
    image_id: 7,
    target: 1,
    placement,
    created_at: now(),
    updated_at: now(),
    views_count: 120,
    clicks_count: 14,
    is_active: placement === 1,
    state: 1,
    deleted_at: null,
    range: null,
    team_ids: [],
    team_group_ids: [],
  })),
);

/** Members don't see how often a banner was opened. */
const memberView: View<Banner> = {
  always: () => ({ views_count: undefined, clicks_count: undefined, url: undefined, state: undefined }),
};

const managed: Managed<Banner> = {
  collection: banners,
  module: 'banners',
  required: ['title', 'url', 'image_id'],
  defaults: ({ url }) => ({ click_url: url, views_count: 0, clicks_count: 0, created_at: now(), deleted_at: null }),
};

export const routes: RouteTable = {
  'GET banners': (context) =>
    listed(
      context,
      context
        .records(banners)
        .all()
        .filter(({ is_active }) => is_active),
      memberView,
    ),
  'GET banners/{id}': (context) => shown(context, context.record(banners, context.params.id), memberView),
  ...crud('management/banners', managed),
};

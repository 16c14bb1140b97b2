import type { GalleryPage } from './gallery-page';
import { CLUB_ACCESS_GALLERY_PAGES } from './club-access/club-access-gallery-pages';
import { DATA_GRID_GALLERY_PAGES } from './data-grid/data-grid-gallery-pages';
import { DOCUMENTS_GALLERY_PAGES } from './documents/documents-gallery-pages';
import { DYNAMIC_FORMS_GALLERY_PAGES } from './dynamic-forms/dynamic-forms-gallery-pages';
import { EVENTS_GALLERY_PAGES } from './events/events-gallery-pages';
import { FORMS_GALLERY_PAGES } from './forms/forms-gallery-pages';
import { TEAM_WALL_GALLERY_PAGES } from './team-wall/team-wall-gallery-pages';
import { TEAMS_GALLERY_PAGES } from './teams/teams-gallery-pages';
import { MEMBERS_GALLERY_PAGES } from './members/members-gallery-pages';
import { PAYMENTS_GALLERY_PAGES } from './payments/payments-gallery-pages';
import { UI_KIT_GALLERY_PAGES } from './ui-kit/ui-kit-gallery-pages';

/** One page a group of elements, each shown in its states. The browser tests walk through all of them. */
export const GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'dates-and-amounts',
    title: 'Dates and amounts',
    load: () => import('./core/dates-and-amounts.page').then((m) => m.DatesAndAmountsPage),
  },
  ...UI_KIT_GALLERY_PAGES,
  ...CLUB_ACCESS_GALLERY_PAGES,
  ...MEMBERS_GALLERY_PAGES,
  ...DOCUMENTS_GALLERY_PAGES,
  ...PAYMENTS_GALLERY_PAGES,
  ...EVENTS_GALLERY_PAGES,
  ...FORMS_GALLERY_PAGES,
  ...DYNAMIC_FORMS_GALLERY_PAGES,
  ...DATA_GRID_GALLERY_PAGES,
  ...TEAM_WALL_GALLERY_PAGES,
  ...TEAMS_GALLERY_PAGES,
];

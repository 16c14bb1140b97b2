import type { GalleryPage } from './gallery-page';
import { CLUB_ACCESS_GALLERY_PAGES } from './club-access/club-access-gallery-pages';
import { DATA_GRID_GALLERY_PAGES } from './data-grid/data-grid-gallery-pages';
import { DOCUMENTS_GALLERY_PAGES } from './documents/documents-gallery-pages';
import { DYNAMIC_FORMS_GALLERY_PAGES } from './dynamic-forms/dynamic-forms-gallery-pages';
import { EVENTS_GALLERY_PAGES } from './events/events-gallery-pages';
import { EVENT_PLANNING_GALLERY_PAGES } from './event-planning/event-planning-gallery-pages';
import { FORMS_CONTENT_GALLERY_PAGES } from './forms-content/forms-content-gallery-pages';
import { FORMS_CHOOSING_GALLERY_PAGES } from './forms-choosing/forms-choosing-gallery-pages';
import { FORMS_GALLERY_PAGES } from './forms/forms-gallery-pages';
import { TEAM_WALL_GALLERY_PAGES } from './team-wall/team-wall-gallery-pages';
import { TEAMS_GALLERY_PAGES } from './teams/teams-gallery-pages';
import { MEMBERS_GALLERY_PAGES } from './members/members-gallery-pages';
import { PAYMENTS_GALLERY_PAGES } from './payments/payments-gallery-pages';

/** One page a group of elements, each shown in its states. The browser tests walk through all of them. */
export const GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'colors', title: 'Colours and types', load: () => import('./kit-base/colors.page').then((m) => m.ColorsPage) },
  { id: 'buttons', title: 'Buttons', load: () => import('./kit-base/buttons.page').then((m) => m.ButtonsPage) },
  {
    id: 'titles-and-placeholders',
    title: 'Titles and placeholders',
    load: () => import('./kit-base/titles-and-placeholders.page').then((m) => m.TitlesAndPlaceholdersPage),
  },
  { id: 'overlays', title: 'Overlays', load: () => import('./kit-base/overlays.page').then((m) => m.OverlaysPage) },
  { id: 'rights', title: 'Rights', load: () => import('./kit-base/rights.page').then((m) => m.RightsPage) },
  { id: 'late-code', title: 'Late code', load: () => import('./kit-base/late-code.page').then((m) => m.LateCodePage) },
  { id: 'alerts', title: 'Alerts', load: () => import('./texts/alerts.page').then((m) => m.AlertsPage) },
  {
    id: 'hostile-texts',
    title: 'Hostile texts',
    load: () => import('./texts/hostile-texts.page').then((m) => m.HostileTextsPage),
  },
  {
    id: 'short-texts',
    title: 'Short texts',
    load: () => import('./texts/short-texts.page').then((m) => m.ShortTextsPage),
  },
  {
    id: 'opening-and-loading',
    title: 'Opening and loading',
    load: () => import('./texts/opening-and-loading.page').then((m) => m.OpeningAndLoadingPage),
  },
  { id: 'links', title: 'Links and small buttons', load: () => import('./texts/links.page').then((m) => m.LinksPage) },
  { id: 'avatars', title: 'Avatars', load: () => import('./values/avatars.page').then((m) => m.AvatarsPage) },
  { id: 'rich-text', title: 'Rich text', load: () => import('./texts/rich-text.page').then((m) => m.RichTextPage) },
  {
    id: 'typed-values',
    title: 'Typed values',
    load: () => import('./values/typed-values.page').then((m) => m.TypedValuesPage),
  },
  {
    id: 'dates-and-amounts',
    title: 'Dates and amounts',
    load: () => import('./dates/dates-and-amounts.page').then((m) => m.DatesAndAmountsPage),
  },
  {
    id: 'value-lists',
    title: 'Value lists',
    load: () => import('./values/value-lists.page').then((m) => m.ValueListsPage),
  },
  { id: 'icons', title: 'Icons', load: () => import('./icons/icons.page').then((m) => m.IconsPage) },
  {
    id: 'illustrations',
    title: 'Illustrations',
    load: () => import('./icons/illustrations.page').then((m) => m.IllustrationsPage),
  },
  {
    id: 'hostile-drawings',
    title: 'Hostile drawings',
    load: () => import('./icons/hostile-drawings.page').then((m) => m.HostileDrawingsPage),
  },
  { id: 'lists', title: 'Lists', load: () => import('./lists/lists.page').then((m) => m.ListsPage) },
  { id: 'menus', title: 'Menus', load: () => import('./lists/menus.page').then((m) => m.MenusPage) },
  {
    id: 'empty-states',
    title: 'Empty states',
    load: () => import('./lists/empty-states.page').then((m) => m.EmptyStatesPage),
  },
  {
    id: 'result-pages',
    title: 'Result pages',
    load: () => import('./lists/result-pages.page').then((m) => m.ResultPagesPage),
  },
  { id: 'tabs', title: 'Tabs and figures', load: () => import('./tabs/tabs.page').then((m) => m.TabsPage) },
  {
    id: 'small-parts',
    title: 'Small parts',
    load: () => import('./lists/small-parts.page').then((m) => m.SmallPartsPage),
  },
  {
    id: 'refreshing',
    title: 'Refreshing and waiting',
    load: () => import('./lists/refreshing.page').then((m) => m.RefreshingPage),
  },
  ...CLUB_ACCESS_GALLERY_PAGES,
  ...MEMBERS_GALLERY_PAGES,
  ...DOCUMENTS_GALLERY_PAGES,
  ...PAYMENTS_GALLERY_PAGES,
  ...EVENTS_GALLERY_PAGES,
  ...FORMS_GALLERY_PAGES,
  ...FORMS_CHOOSING_GALLERY_PAGES,
  ...FORMS_CONTENT_GALLERY_PAGES,
  ...DYNAMIC_FORMS_GALLERY_PAGES,
  ...DATA_GRID_GALLERY_PAGES,
  ...TEAM_WALL_GALLERY_PAGES,
  ...TEAMS_GALLERY_PAGES,
  ...EVENT_PLANNING_GALLERY_PAGES,
];

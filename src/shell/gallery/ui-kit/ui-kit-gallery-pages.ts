import type { GalleryPage } from '../gallery-page';

export const UI_KIT_GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'colors', title: 'Colours and types', load: () => import('./colors.page').then((m) => m.ColorsPage) },
  { id: 'buttons', title: 'Buttons', load: () => import('./buttons.page').then((m) => m.ButtonsPage) },
  {
    id: 'titles-and-placeholders',
    title: 'Titles and placeholders',
    load: () => import('./titles-and-placeholders.page').then((m) => m.TitlesAndPlaceholdersPage),
  },
  { id: 'overlays', title: 'Overlays', load: () => import('./overlays.page').then((m) => m.OverlaysPage) },
  { id: 'rights', title: 'Rights', load: () => import('./rights.page').then((m) => m.RightsPage) },
  { id: 'late-code', title: 'Late code', load: () => import('./late-code.page').then((m) => m.LateCodePage) },
  { id: 'alerts', title: 'Alerts', load: () => import('./alerts.page').then((m) => m.AlertsPage) },
  {
    id: 'hostile-texts',
    title: 'Hostile texts',
    load: () => import('./hostile-texts.page').then((m) => m.HostileTextsPage),
  },
  {
    id: 'short-texts',
    title: 'Short texts',
    load: () => import('./short-texts.page').then((m) => m.ShortTextsPage),
  },
  {
    id: 'opening-and-loading',
    title: 'Opening and loading',
    load: () => import('./opening-and-loading.page').then((m) => m.OpeningAndLoadingPage),
  },
  { id: 'links', title: 'Links and small buttons', load: () => import('./links.page').then((m) => m.LinksPage) },
  { id: 'avatars', title: 'Avatars', load: () => import('./avatars.page').then((m) => m.AvatarsPage) },
  { id: 'rich-text', title: 'Rich text', load: () => import('./rich-text.page').then((m) => m.RichTextPage) },
  {
    id: 'typed-values',
    title: 'Typed values',
    load: () => import('./typed-values.page').then((m) => m.TypedValuesPage),
  },
  {
    id: 'value-lists',
    title: 'Value lists',
    load: () => import('./value-lists.page').then((m) => m.ValueListsPage),
  },
  { id: 'icons', title: 'Icons', load: () => import('./icons.page').then((m) => m.IconsPage) },
  {
    id: 'illustrations',
    title: 'Illustrations',
    load: () => import('./illustrations.page').then((m) => m.IllustrationsPage),
  },
  {
    id: 'hostile-drawings',
    title: 'Hostile drawings',
    load: () => import('./hostile-drawings.page').then((m) => m.HostileDrawingsPage),
  },
  { id: 'lists', title: 'Lists', load: () => import('./lists.page').then((m) => m.ListsPage) },
  { id: 'menus', title: 'Menus', load: () => import('./menus.page').then((m) => m.MenusPage) },
  {
    id: 'empty-states',
    title: 'Empty states',
    load: () => import('./empty-states.page').then((m) => m.EmptyStatesPage),
  },
  {
    id: 'result-pages',
    title: 'Result pages',
    load: () => import('./result-pages.page').then((m) => m.ResultPagesPage),
  },
  { id: 'tabs', title: 'Tabs and figures', load: () => import('./tabs.page').then((m) => m.TabsPage) },
  {
    id: 'small-parts',
    title: 'Small parts',
    load: () => import('./small-parts.page').then((m) => m.SmallPartsPage),
  },
  {
    id: 'refreshing',
    title: 'Refreshing and waiting',
    load: () => import('./refreshing.page').then((m) => m.RefreshingPage),
  },
];

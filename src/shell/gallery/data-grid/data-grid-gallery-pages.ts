import type { GalleryPage } from '../gallery-page';

export const DATA_GRID_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'endless-list',
    title: 'An endless list',
    load: () => import('./endless-list.page').then((m) => m.EndlessListPage),
  },
  { id: 'tables', title: 'Tables', load: () => import('./tables.page').then((m) => m.TablesPage) },
  {
    id: 'members-grid',
    title: 'A grid of members',
    load: () => import('./members-grid.page').then((m) => m.MembersGridPage),
  },
];

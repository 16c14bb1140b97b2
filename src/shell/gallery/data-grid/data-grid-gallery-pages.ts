import type { GalleryPage } from '../gallery-page';

export const DATA_GRID_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'endless-list',
    title: 'An endless list',
    load: () => import('./endless-list.page').then((m) => m.EndlessListPage),
  },
];

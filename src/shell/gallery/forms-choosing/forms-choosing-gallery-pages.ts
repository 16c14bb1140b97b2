import type { GalleryPage } from '../gallery-pages';

export const FORMS_CHOOSING_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'select-controls',
    title: 'Selects',
    load: () => import('./select-controls.page').then((m) => m.SelectControlsPage),
  },
  {
    id: 'country-controls',
    title: 'Countries and phone numbers',
    load: () => import('./country-controls.page').then((m) => m.CountryControlsPage),
  },
  {
    id: 'date-controls',
    title: 'Dates and times',
    load: () => import('./date-controls.page').then((m) => m.DateControlsPage),
  },
];

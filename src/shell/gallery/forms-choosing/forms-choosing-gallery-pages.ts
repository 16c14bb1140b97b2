import type { GalleryPage } from '../gallery-page';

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
  {
    id: 'tree-controls',
    title: 'Choices in trees',
    load: () => import('./tree-controls.page').then((m) => m.TreeControlsPage),
  },
  {
    id: 'date-range-controls',
    title: 'Date ranges',
    load: () => import('./date-range-controls.page').then((m) => m.DateRangeControlsPage),
  },
  {
    id: 'enumerators-and-places',
    title: 'Code lists, addresses and places',
    load: () => import('./enumerators-and-places.page').then((m) => m.EnumeratorsAndPlacesPage),
  },
  {
    id: 'choices-in-a-form',
    title: 'Choices in a form',
    load: () => import('./choices-in-a-form.page').then((m) => m.ChoicesInAFormPage),
  },
];

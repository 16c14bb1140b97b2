export const FORMS_GALLERY_PAGES = [
  {
    id: 'text-controls',
    title: 'Text and numbers',
    load: () => import('./text-controls.page').then((m) => m.TextControlsPage),
  },
];

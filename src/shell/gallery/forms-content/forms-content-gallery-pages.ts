export const FORMS_CONTENT_GALLERY_PAGES = [
  {
    id: 'text-editors',
    title: 'Text editors',
    load: () => import('./text-editors.page').then((m) => m.TextEditorsPage),
  },
];

export const FORMS_GALLERY_PAGES = [
  {
    id: 'text-controls',
    title: 'Text and numbers',
    load: () => import('./text-controls.page').then((m) => m.TextControlsPage),
  },
  {
    id: 'choice-controls',
    title: 'Checkboxes and switches',
    load: () => import('./choice-controls.page').then((m) => m.ChoiceControlsPage),
  },
  {
    id: 'composed-controls',
    title: 'Lists of values, content',
    load: () => import('./composed-controls.page').then((m) => m.ComposedControlsPage),
  },
  {
    id: 'forms-in-dialogs',
    title: 'Forms in dialogs',
    load: () => import('./forms-in-dialogs.page').then((m) => m.FormsInDialogsPage),
  },
];

export const DYNAMIC_FORMS_GALLERY_PAGES = [
  {
    id: 'every-field',
    title: 'Every kind of field',
    load: () => import('./every-field.page').then((m) => m.EveryFieldPage),
  },
  {
    id: 'form-in-steps',
    title: 'A form in steps',
    load: () => import('./form-in-steps.page').then((m) => m.FormInStepsPage),
  },
  {
    id: 'forms-within-a-form',
    title: 'Forms within a form',
    load: () => import('./forms-within-a-form.page').then((m) => m.FormsWithinAFormPage),
  },
  {
    id: 'described-forms',
    title: 'Described forms in dialogs',
    load: () => import('./described-forms.page').then((m) => m.DescribedFormsPage),
  },
];

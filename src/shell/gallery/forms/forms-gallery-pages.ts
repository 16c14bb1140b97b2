/*
 * Lists the gallery's form pages, each with an id, a title and a function that loads its
 * component. The list itself imports only a type, so reading it for ids and titles fetches no
 * page. A page's code arrives when its load function is called, and the promise resolves to the
 * component class.
 */
import type { GalleryPage } from '../gallery-page';

/**
 * Each id equals the name of the page's file without the .page part, and no id occurs twice. Keep
 * both when adding an entry.
 */
export const FORMS_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'text-controls',
    title: 'Text and numbers',
    // The arrow function is what delays the import; calling import directly here would fetch the
    // page as soon as the list is evaluated. The pages use named exports, so then picks the class
    // out of the module.
    load: () => import('./text-controls.page').then((m) => m.TextControlsPage),
  },
  {
    id: 'choice-controls',
    title: 'Checkboxes and switches',
    // Calling load again is cheap: the module is evaluated once, and later imports resolve to the
    // same class.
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
  {
    id: 'text-editors',
    title: 'Text editors',
    load: () => import('./text-editors.page').then((m) => m.TextEditorsPage),
  },
  {
    id: 'file-uploads',
    title: 'File uploads',
    // The path has to stay a literal string, since bundlers split off a page by reading it at
    // build time.
    load: () => import('./file-uploads.page').then((m) => m.FileUploadsPage),
  },
  { id: 'photos', title: 'Photos', load: () => import('./photos.page').then((m) => m.PhotosPage) },
  {
    id: 'icons-and-colors',
    title: 'Icon and colour fields',
    load: () => import('./icons-and-colors.page').then((m) => m.IconsAndColorsPage),
  },
  { id: 'languages', title: 'Languages', load: () => import('./languages.page').then((m) => m.LanguagesPage) },
  {
    id: 'yes-no-and-keyed-texts',
    title: 'Yes or no, and keyed texts',
    load: () => import('./yes-no-and-keyed-texts.page').then((m) => m.YesNoAndKeyedTextsPage),
  },
  { id: 'letter', title: 'A form with content', load: () => import('./letter.page').then((m) => m.LetterPage) },
];

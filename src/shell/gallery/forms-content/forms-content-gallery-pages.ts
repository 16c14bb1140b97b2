export const FORMS_CONTENT_GALLERY_PAGES = [
  {
    id: 'text-editors',
    title: 'Text editors',
    load: () => import('./text-editors.page').then((m) => m.TextEditorsPage),
  },
  {
    id: 'file-uploads',
    title: 'File uploads',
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

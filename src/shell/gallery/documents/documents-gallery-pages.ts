import type { GalleryPage } from '../gallery-page';

export const DOCUMENTS_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'attachments',
    title: 'Attachments and documents',
    load: () => import('./attachments.page').then((m) => m.AttachmentsPage),
  },
];

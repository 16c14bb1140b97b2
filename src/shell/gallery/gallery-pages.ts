import type { Type } from '@angular/core';

export interface GalleryPage {
  /** The last part of the page's address. */
  id: string;
  title: string;
  load: () => Promise<Type<unknown>>;
}

/** One page a group of elements, each shown in its states. The browser tests walk through all of them. */
export const GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'colors', title: 'Colours and types', load: () => import('./kit-base/colors.page').then((m) => m.ColorsPage) },
];

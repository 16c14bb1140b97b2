import type { Type } from '@angular/core';

/** One page of the gallery: a group of elements, each shown in its states. */
export interface GalleryPage {
  /** The last part of the page's address. */
  id: string;
  title: string;
  load: () => Promise<Type<unknown>>;
}

import type { Routes } from '@angular/router';
import { GALLERY_PAGES } from './gallery-pages';
import { GalleryIndexPage } from './frame/gallery-index.page';

export const GALLERY_ROUTES: Routes = [
  { path: 'gallery', pathMatch: 'full', component: GalleryIndexPage },
  ...GALLERY_PAGES.map(({ id, load }) => ({ path: `gallery/${id}`, loadComponent: load })),
  { path: '**', redirectTo: 'gallery' },
];

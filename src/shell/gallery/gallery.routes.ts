import type { Route, Routes } from '@angular/router';
import { GALLERY_PAGES } from './gallery-pages';
import { GalleryContentComponent } from './frame/gallery-content.component';
import { GalleryIndexPage } from './frame/gallery-index.page';

export const GALLERY_ROUTES: Routes = [
  pageRoute('gallery', { component: GalleryIndexPage }),
  ...GALLERY_PAGES.map(({ id, load }) => pageRoute(`gallery/${id}`, { loadComponent: load })),
  { path: '**', redirectTo: 'gallery' },
];

function pageRoute(path: string, page: Route): Route {
  return { path, pathMatch: 'full', component: GalleryContentComponent, children: [{ path: '', ...page }] };
}

import type { Routes } from '@angular/router';
import { DOCUMENTS_PAGES } from '@core/pages/documents-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';

export const documentsRoutes: Routes = [
  lazyComponentPageRoute(
    DOCUMENTS_PAGES.generalDocumentsIndex,
    () => import('./list/documents-index-page.component').then((m) => m.DocumentsIndexPageComponent),
    true,
  ),
  lazyComponentPageRoute(DOCUMENTS_PAGES.generalDocumentDetail, () =>
    import('./detail/document-detail-page.component').then((m) => m.DocumentDetailPageComponent),
  ),
];

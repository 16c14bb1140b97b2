import type { Routes } from '@angular/router';
import { layoutRoutes } from '@core/pages/layout-routes';
import { MAILING_PAGES } from '@core/pages/mailing-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import { MailingLayoutComponent } from './mailing-layout.component';

export const mailingRoutes: Routes = layoutRoutes(
  [
    lazyComponentPageRoute(
      MAILING_PAGES.generalMailingMessagesIndex,
      () => import('./list/mailing-index-page.component').then((m) => m.MailingIndexPageComponent),
      true,
    ),
    lazyComponentPageRoute(MAILING_PAGES.generalMailingMessageDetail, () =>
      import('./detail/mailing-message-detail-page.component').then((m) => m.MailingMessageDetailPageComponent),
    ),
  ],
  { layoutComponent: MailingLayoutComponent },
);

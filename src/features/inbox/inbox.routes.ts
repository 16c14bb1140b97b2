import type { Routes } from '@angular/router';
import { layoutRoutes } from '@core/pages/layout-routes';
import { MAILING_PAGES } from '@core/pages/mailing-pages';
import { NOTIFICATIONS_PAGES } from '@core/pages/notifications-pages';
import { lazyComponentPageRoute, lazyPageRoute, neededSoon } from '@core/pages/page-route';
import { InboxLayoutComponent } from './tabs/inbox-layout.component';

export const inboxRoutes: Routes = layoutRoutes(
  [
    neededSoon(
      lazyComponentPageRoute(NOTIFICATIONS_PAGES.generalNotificationsIndex, () =>
        import('./notifications/notifications-index-page.component').then((m) => m.NotificationsIndexPageComponent),
      ),
    ),
    lazyPageRoute(MAILING_PAGES.generalMailingMessagesIndex, () =>
      import('./mailing/mailing.routes').then((m) => m.mailingRoutes),
    ),
    { path: '', pathMatch: 'full', redirectTo: NOTIFICATIONS_PAGES.generalNotificationsIndex.relativePath },
  ],
  { layoutComponent: InboxLayoutComponent },
);

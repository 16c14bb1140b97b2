import type { Routes } from '@angular/router';
import { MAILING_PAGES } from '@core/pages/mailing-pages';
import { NOTIFICATIONS_PAGES } from '@core/pages/notifications-pages';
import { featureRoutesToCome, featureToCome } from '../feature-to-come';

export const inboxRoutes: Routes = [
  featureToCome(NOTIFICATIONS_PAGES.generalNotificationsIndex),
  featureRoutesToCome(MAILING_PAGES.generalMailingMessagesIndex),
  { path: '', pathMatch: 'full', redirectTo: NOTIFICATIONS_PAGES.generalNotificationsIndex.relativePath },
];

import { Injectable, inject } from '@angular/core';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { Notification } from '../records/notification';
import { NOTIFICATION_LINKS } from './notification-links';
import type { NotificationRouterLink } from './notification-router-link';

/** Knows the page that a notification is about, by the rules of all versions of the platform. */
@Injectable({ providedIn: 'root' })
export class NotificationActionResolverService {
  private readonly pages = inject(PagesRegisterService);

  /** Null when no page fits. */
  resolveNotificationRouterLink({ type, payload }: Notification): NotificationRouterLink | null {
    const rule = NOTIFICATION_LINKS.get(type);
    const findPath = (pageId: string) => this.pages.getRawPage(pageId)?.absolutePath ?? null;
    return rule?.({ ...payload }, findPath) ?? null;
  }
}

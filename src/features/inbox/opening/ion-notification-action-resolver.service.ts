import { Injectable, inject } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { type Observable, map, switchMap, take } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { joinUrl } from '@core/lib/join-url';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { ConfirmService } from '@core/platform/confirm.service';
import { LocationService } from '@core/platform/location.service';
import { AuthService } from '@session/auth.service';
import { NotificationsUserViewRecordsService } from '../api/notifications-user-view-records.service';
import { NotificationActionsService } from '../notifications/notification-actions.service';
import { Notification } from '../records/notification';
import { COMMENT_NOTIFICATION_TYPES, NotificationType } from '../records/notification-type';
import { NotificationActionResolverService } from './notification-action-resolver.service';
import type { NotificationRouterLink } from './notification-router-link';

/** Opens what a notification is about: a page of the app, or else the club's web page of the notification. */
@Injectable({ providedIn: 'root' })
export class IonNotificationActionResolverService {
  private readonly general = inject(NotificationActionResolverService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly auth = inject(AuthService);
  private readonly confirmation = inject(ConfirmService);
  private readonly location = inject(LocationService);
  private readonly viewRecords = inject(NotificationsUserViewRecordsService);
  private readonly actions = inject(NotificationActionsService);

  /** Null when no page of the app fits. */
  resolveNotificationRouterLink(notification: Notification): NotificationRouterLink | null {
    const link = this.resolveLink(notification);
    if (!link || !COMMENT_NOTIFICATION_TYPES.includes(notification.type ?? NotificationType.general)) return link;
    if (typeof link === 'string') return `${link}#comments`;
    return { ...link, extras: { ...link.extras, fragment: 'comments' } };
  }

  /** The same as an address of the app, for what a push message tells of a notification. */
  findAddress(notification: object): string | null {
    const link = this.resolveNotificationRouterLink(new Notification(notification));
    return link && this.router.serializeUrl(this.toUrlTree(link));
  }

  resolveNotificationAction(notification: Notification): void {
    const link = this.resolveNotificationRouterLink(notification);
    if (!link) return this.offerWebPage(notification);
    this.markNotificationAsRead(notification.id);
    void this.router.navigateByUrl(this.toUrlTree(link));
  }

  /** Null without a session. */
  showNotificationPagePath$({ id }: Notification): Observable<string | null> {
    return this.auth.currentSession$.pipe(
      map((session) => {
        const { club, active_member } = session ?? {};
        return club && active_member
          ? joinUrl(club.baseUrl, `notifications/show-notification/${id}?mid=${active_member.id}`)
          : null;
      }),
    );
  }

  /** Nobody waits for the gateway: open lists show it at once. */
  markNotificationAsRead(id: number): void {
    this.viewRecords.userViewedNotification(id, UserViewRecordSource.manual).pipe(take(1)).subscribe();
    this.actions.notificationUpdated.next(new Notification({ id, read_at: new Date() }));
  }

  private resolveLink(notification: Notification): NotificationRouterLink | null {
    switch (notification.type) {
      case NotificationType.testing:
        return this.toProfileSettings({ showSuccessNotificationTest: true });
      case NotificationType.recommendQor:
        return this.toProfileSettings({ showRecommendQorDialog: true });
      case NotificationType.memberFileCreated:
      case NotificationType.memberFileUpdated:
        return this.pathOf(MEMBERS_PAGE_IDS.generalMemberFiles);
      default:
        return isPostOfClub(notification) ? null : this.general.resolveNotificationRouterLink(notification);
    }
  }

  private toProfileSettings(queryParams: Readonly<Record<string, boolean>>): NotificationRouterLink | null {
    const routerLink = this.pathOf(PROFILE_SETTINGS_PAGES.profileSettings.id);
    return routerLink ? { routerLink, extras: { queryParams } } : null;
  }

  private pathOf(pageId: string): string | null {
    return this.pages.getRawPage(pageId)?.absolutePath ?? null;
  }

  private toUrlTree(link: NotificationRouterLink): UrlTree {
    return typeof link === 'string'
      ? this.router.parseUrl(link)
      : this.router.createUrlTree([link.routerLink], link.extras);
  }

  private offerWebPage(notification: Notification): void {
    this.confirmation
      .confirm({
        message: 'tarnfold_member_app/actions.not_available_in_app.title',
        description: 'tarnfold_member_app/actions.not_available_in_app.desc',
      })
      .pipe(
        take(1),
        switchMap(() => this.showNotificationPagePath$(notification)),
        take(1),
      )
      .subscribe((address) => {
        if (!address) return;
        this.markNotificationAsRead(notification.id);
        this.location.openLink(address, '_blank');
      });
  }
}

/** The wall of the whole club stands on the web only. */
function isPostOfClub({ payload }: Notification): boolean {
  const { is_for_club, team_id } = { ...payload } as { is_for_club?: unknown; team_id?: unknown };
  return !!is_for_club && !team_id;
}

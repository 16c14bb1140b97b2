import { type EnvironmentInjector, type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { SafeUrl } from '@angular/platform-browser';
import { type Observable, catchError, distinctUntilChanged, map, of, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import { BOARDS_SEGMENT } from '@core/pages/app-part';
import type { BasicPage } from '@core/pages/basic-page';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { INBOX_PAGE_IDS } from '@core/pages/inbox-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { ImageSourceService } from '@core/platform/image-source.service';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import { AuthService } from '@session/auth.service';

export interface MemberTab {
  pageId: string;
  /** The first path segment of all pages behind the tab, when it isn't that of the tab's own page. */
  customId?: string;
  /** Only while the member may open it; without a page the tab is hidden. */
  page: Signal<BasicPage | null | undefined>;
  name: Signal<string | null | undefined>;
  badgeValue: Signal<number | null | undefined>;
  /** A photo in place of the page's picture. */
  imageSource: Signal<SafeUrl | null | undefined>;
  loadFirstPage?: () => Promise<FirstPage>;
}

/** A page that asks for what it shows while it is still being built. */
export interface FirstPage {
  askAhead: (injector: EnvironmentInjector) => void;
}

interface TabOptions {
  customId?: string;
  name$?: Observable<string | null | undefined>;
  badgeValue$?: Observable<number | null | undefined>;
  imageId$?: Observable<number | null | undefined>;
  loadFirstPage?: MemberTab['loadFirstPage'];
}

/** The side of the photo in pixels: twice what it takes on the screen. */
const IMAGE_SIZE = 48;

/** The tabs of the club, from left to right. Call it where `inject` works. */
export function memberTabs(): MemberTab[] {
  const pages = inject(PagesRegisterService);
  const images = inject(ImageSourceService);
  const session$ = inject(AuthService).readyCurrentSession$;

  const tab = (
    pageId: string,
    { customId, name$, badgeValue$, imageId$, loadFirstPage }: TabOptions = {},
  ): MemberTab => ({
    pageId,
    customId,
    loadFirstPage,
    page: toSignal(pages.get(pageId)),
    name: toSignal(name$ ?? pages.getRawPage(pageId)?.name$ ?? of(null)),
    badgeValue: toSignal(whenIdle$.pipe(switchMap(() => badgeValue$ ?? of(null)))),
    imageSource: toSignal(
      whenIdle$.pipe(
        switchMap(() => imageId$ ?? of(null)),
        distinctUntilChanged(),
        switchMap((imageId) => images.getImageSrc(imageId, IMAGE_SIZE)),
      ),
    ),
  });

  return [
    tab(IN_CLUB_DASHBOARD_PAGES.dashboard.id),
    tab(TEAMS_PAGES.generalTeamsIndex, { customId: BOARDS_SEGMENT }),
    tab(EVENTS_PAGES.generalEventsIndex, {
      loadFirstPage: () =>
        import('@features/events/pages/events-index-page.component').then((m) => m.EventsIndexPageComponent),
    }),
    tab(INBOX_PAGE_IDS.inboxIndex, {
      loadFirstPage: () =>
        import('@features/inbox/notifications/notifications-index-page.component').then(
          (m) => m.NotificationsIndexPageComponent,
        ),
      // A count that can't be had is no reason to lose the tab bar.
      badgeValue$: inject(UsersWsApiService).currentMemberTotalCount$.pipe(catchError(() => of(null))),
    }),
    tab(PROFILE_SETTINGS_PAGES.profileSettings.id, {
      name$: session$.pipe(map((session) => session?.active_member?.first_name)),
      imageId$: session$.pipe(map((session) => (session?.user?.is_admin ? null : session?.active_member?.image_id))),
    }),
  ];
}

import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { EMPTY, NEVER, of } from 'rxjs';
import type { BasicPage } from '@core/pages/basic-page';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { ConfirmService } from '@core/platform/confirm.service';
import { LocationService } from '@core/platform/location.service';
import { AuthService } from '@session/auth.service';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { NotificationsUserViewRecordsService } from '../api/notifications-user-view-records.service';
import { NotificationActionsService } from '../notifications/notification-actions.service';
import { Notification } from '../records/notification';
import { NotificationType } from '../records/notification-type';
import { IonNotificationActionResolverService } from './ion-notification-action-resolver.service';

/** The pages that the app has. */
const PATHS: Readonly<Record<string, string>> = {
  [EVENTS_PAGES.generalEventDetailResolver]: '/event/:eventId',
  [MAILING_PAGE_IDS.generalMailingMessageDetail]: '/mail/:mailingMessageId',
  [MEMBER_ACCOUNTS_PAGE_IDS.generalMemberAccountsDetail]: '/account/:memberAccountId',
  [MEMBERS_PAGE_IDS.generalMemberFiles]: '/files',
  [MEMBERS_PAGE_IDS.generalMemberHealthCheckups]: '/check-ups',
  [MEMBERS_PAGE_IDS.generalMemberProfile]: '/profile',
  [PAYMENTS_PAGE_IDS.generalPaymentDetail]: '/payment/:paymentId',
  [PROFILE_SETTINGS_PAGES.profileSettings.id]: '/me',
  [SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestDetail]: '/request/:requestId',
  [SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex]: '/requests',
  [TEAMS_PAGES.generalTeamPostDetail]: '/team/:teamId/post/:postId',
};

const NOTHING = null;
/** Another row asks it. */
const UNASKED = '';

/** Where each type leads, and where it leads when its payload got lost. */
const TARGETS: readonly (readonly [
  types: readonly number[],
  payload: object,
  address: string | null,
  withoutPayload: string | null,
])[] = [
  [[0, 999], { event_id: 7 }, NOTHING, NOTHING],
  [[1], {}, '/me?showSuccessNotificationTest=true', '/me?showSuccessNotificationTest=true'],
  [[2], {}, '/me?showRecommendQorDialog=true', '/me?showRecommendQorDialog=true'],
  [[3], { mailing_message_id: 4 }, '/mail/4', NOTHING],
  [[11, 12, 20, 21, 30, 31, 50, 51], { secretariat_request_id: 6 }, '/request/6', '/requests'],
  [[10, 13, 52], { secretariat_request_id: 6 }, NOTHING, NOTHING],
  [[40], { team_id: 5, post_id: 9 }, '/team/5/post/9', '/'],
  [[41], { team_id: 5, post_id: 9, post_comment_id: 3 }, '/team/5/post/9?threadId=3#comments', '/#comments'],
  [
    [42],
    { team_id: 5, post_id: 9, post_comment_id: 3, parent_comment_id: 2 },
    '/team/5/post/9?threadId=2#comments',
    '/#comments',
  ],
  [[40, 41, 42], { is_for_club: true, post_id: 16 }, NOTHING, UNASKED],
  [[60], {}, '/check-ups', '/check-ups'],
  [[70], {}, '/#partners', '/#partners'],
  [[101], { event_id: 7, event_comment_id: 8 }, '/event/7#comments', NOTHING],
  [[102], { event_id: 7, event_comment_id: 8, parent_comment_id: 2 }, '/event/7?threadId=2#comments', NOTHING],
  [[103, 104, 105, 106, 107, 109, 110, 111, 121, 123, 130], { event_id: 7 }, '/event/7', NOTHING],
  [[108], { event_id: 7 }, '/event/7?is-event-attendance-page=true', NOTHING],
  [[112, 120, 122], { event_id: 7 }, NOTHING, NOTHING],
  [[200, 201, 202, 203, 204], { payment_id: 55 }, '/payment/55', NOTHING],
  [[300], { member_account_id: 2 }, '/account/2', NOTHING],
  [[310, 311, 312, 313, 314, 316, 317], { signup_ulid: '01ARZ3' }, NOTHING, NOTHING],
  [[330, 331], {}, '/files', '/files'],
  [[340, 341], {}, NOTHING, NOTHING],
];

describe('IonNotificationActionResolverService', () => {
  const viewed: number[] = [];
  const openLink = vi.fn();
  let answer$ = of(undefined) as ReturnType<ConfirmService['confirm']>;

  const open = (
    auth = new FakeAuthService({ club: { domain_name: 'club.example.org' }, active_member: { id: 71 } }),
  ) => {
    viewed.length = 0;
    openLink.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: PagesRegisterService, useValue: { getRawPage: findPage } },
        { provide: AuthService, useValue: auth },
        { provide: ConfirmService, useValue: { confirm: () => answer$ } },
        { provide: LocationService, useValue: { openLink } },
        {
          provide: NotificationsUserViewRecordsService,
          useValue: { userViewedNotification: (id: number) => (viewed.push(id), NEVER) },
        },
      ],
    });
    return TestBed.inject(IonNotificationActionResolverService);
  };

  it('leads every type to its page, and to a sound place without a payload', () => {
    const resolver = open();
    const known = new Set<number>();
    for (const [types, payload, address, withoutPayload] of TARGETS) {
      for (const type of types) {
        known.add(type);
        expect([type, resolver.findAddress({ type, payload })]).toEqual([type, address]);
        if (withoutPayload === UNASKED) continue;
        expect([type, resolver.findAddress({ type })]).toEqual([type, withoutPayload]);
      }
    }
    const all = Object.values(NotificationType).filter((type) => typeof type === 'number');
    expect(all.filter((type) => !known.has(type))).toEqual([]);
  });

  it('marks a notification as read without waiting for the gateway, and opens its page', () => {
    const resolver = open();
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const marks: Notification[] = [];
    TestBed.inject(NotificationActionsService).notificationUpdated.subscribe((mark) => marks.push(mark));
    resolver.resolveNotificationAction(new Notification({ id: 9, type: 200, payload: { payment_id: 55 } }));
    expect(navigate.mock.calls[0][0].toString()).toBe('/payment/55');
    expect(viewed).toEqual([9]);
    expect(marks).toMatchObject([{ id: 9, read_at: expect.any(Date) as Date }]);
    // Lists take over only what is there.
    expect(marks[0].payload).toBeUndefined();
  });

  it('offers the web page of what the app cannot show', () => {
    const notification = new Notification({ id: 9, type: 310 });
    answer$ = EMPTY;
    open().resolveNotificationAction(notification);
    expect([openLink.mock.calls, viewed]).toEqual([[], []]);

    TestBed.resetTestingModule();
    answer$ = of(undefined);
    open().resolveNotificationAction(notification);
    expect(openLink).toHaveBeenCalledWith(
      'https://club.example.org/notifications/show-notification/9?mid=71',
      '_blank',
    );
    expect(viewed).toEqual([9]);

    TestBed.resetTestingModule();
    open(new FakeAuthService(null)).resolveNotificationAction(notification);
    expect([openLink.mock.calls, viewed]).toEqual([[], []]);
  });
});

function findPage(id: string): Pick<BasicPage, 'absolutePath'> | null {
  return id in PATHS ? { absolutePath: PATHS[id] } : null;
}

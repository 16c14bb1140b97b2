import { fillPathParams } from '@core/lib/fill-path-params';
import { BANNERS_PAGE_IDS } from '@core/pages/banners-pages';
import { CLUB_ACCOUNTS_PAGE_IDS } from '@core/pages/club-accounts-pages';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { GENERAL_PAGE_IDS } from '@core/pages/general-pages';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { SIGNUPS_PAGE_IDS } from '@core/pages/signups-pages';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { NotificationType as T } from '../records/notification-type';
import type { NotificationRouterLink } from './notification-router-link';

/** The path of a page with its placeholders; null where the app has no such page. */
type FindPath = (pageId: string) => string | null;

/** What the gateway says about the subject of a notification, by name. Anything may be missing. */
type Subject = Readonly<Record<string, unknown>>;

/** Null when no page of the app shows the subject, or the gateway doesn't say which one it is. */
type LinkRule = (subject: Subject, findPath: FindPath) => NotificationRouterLink | null;

type Id = number | string;

const RULES: readonly (readonly [types: readonly T[], rule: LinkRule])[] = [
  [
    [
      T.secretariatRequestManagementReaction,
      T.secretariatRequestReceivedFromManagement,
      T.healthCheckupConfirmed,
      T.healthCheckupRejected,
      T.memberUpdateConfirmed,
      T.memberUpdateRejected,
      T.customSecretariatRequestConfirmed,
      T.customSecretariatRequestRejected,
    ],
    toRequest(
      SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestDetail,
      SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex,
    ),
  ],
  [
    [T.secretariatRequestCreated, T.secretariatRequestMemberReaction, T.customSecretariatRequestCreated],
    toRequest(
      SECRETARIAT_REQUESTS_PAGE_IDS.managementSecretariatRequestDetail,
      SECRETARIAT_REQUESTS_PAGE_IDS.managementSecretariatRequestsIndex,
    ),
  ],
  [[T.postCreated, T.postCommentAdded, T.postCommentResponseAdded], toPost],
  [
    [
      T.eventComment,
      T.eventCommentResponse,
      T.eventUpdated,
      T.eventArchived,
      T.eventCreated,
      T.eventRecovered,
      T.eventUpcoming,
      T.eventAttendanceUpdated,
      T.eventApplicationAttendanceApproved,
      T.eventApplicationAttendanceDisapproved,
      T.eventNominationAttendanceApproved,
      T.eventNominationAttendanceDenied,
      T.eventOrganizingAttendanceApproved,
    ],
    toEvent(),
  ],
  [[T.eventAttendanceChangedForOrganizer], toEvent({ 'is-event-attendance-page': true })],
  [
    [T.eventApplicationAttendanceConfirmed, T.eventNominationAttendanceConfirmed, T.eventNominationAttendanceDeclined],
    toDetail(EVENTS_PAGES.managementEventAttendance, 'event_id'),
  ],
  [
    [T.paymentPaid, T.paymentCreated, T.paymentMaturity, T.paymentUpdated, T.paymentCancelled],
    toDetail(PAYMENTS_PAGE_IDS.generalPaymentDetail, 'payment_id'),
  ],
  [
    [T.memberAccountTransactionCreated],
    toDetail(MEMBER_ACCOUNTS_PAGE_IDS.generalMemberAccountsDetail, 'member_account_id'),
  ],
  [[T.mailingMessage], toDetail(MAILING_PAGE_IDS.generalMailingMessageDetail, 'mailing_message_id')],
  [
    [
      T.signupAccepted,
      T.signupReturned,
      T.signupRejected,
      T.signupStepApproved,
      T.signupCompletelyAccepted,
      T.signupStepUnconfirmed,
      T.signupParticipantUndeclined,
    ],
    toDetail(SIGNUPS_PAGE_IDS.generalSignupDetail, 'signup_ulid'),
  ],
  [
    [T.clubAccountMovementResolved, T.clubAccountMovementRejected],
    (_, findPath) => findPath(CLUB_ACCOUNTS_PAGE_IDS.managementCreditsIndex),
  ],
  [[T.healthCheckupExpiration], (_, findPath) => findPath(MEMBERS_PAGE_IDS.generalMemberHealthCheckups) ?? '/'],
  [
    [T.recommendQor],
    (_, findPath) => ({
      routerLink: findPath(GENERAL_PAGE_IDS.dashboard) ?? '/',
      extras: { queryParams: { showRecommendQorDialog: true } },
    }),
  ],
  [
    [T.ppcCampaignsActivated],
    (_, findPath) => ({
      routerLink: findPath(BANNERS_PAGE_IDS.managementSettingsBannersIndex) ?? '/',
      extras: { fragment: 'partners' },
    }),
  ],
  [
    [T.memberFileCreated, T.memberFileUpdated],
    (_, findPath) => {
      const routerLink = findPath(MEMBERS_PAGE_IDS.generalMemberProfile);
      return routerLink ? { routerLink, extras: { fragment: 'files' } } : null;
    },
  ],
];

/** By type; types without a rule have no page of their own. */
export const NOTIFICATION_LINKS: ReadonlyMap<T | null | undefined, LinkRule> = new Map(
  RULES.flatMap(([types, rule]) => types.map((type) => [type, rule] as const)),
);

function toDetail(pageId: string, idField: string): LinkRule {
  return (subject, findPath) => fill(findPath(pageId), subject[idField]);
}

/** A request that isn't named leads to the list of all. */
function toRequest(detailPage: string, indexPage: string): LinkRule {
  return ({ secretariat_request_id: id }, findPath) => (id ? fill(findPath(detailPage), id) : findPath(indexPage));
}

function toPost(subject: Subject, findPath: FindPath): NotificationRouterLink | null {
  const { team_id: teamId, post_id: postId, is_for_club, parent_comment_id, post_comment_id } = subject;
  if (!teamId && !is_for_club) return '/';
  const routerLink = !postId
    ? null
    : teamId
      ? fill(findPath(TEAMS_PAGES.generalTeamPostDetail), { teamId, postId })
      : fill('/club/posts/:postId', postId);
  return routerLink
    ? { routerLink, extras: { queryParams: { threadId: parent_comment_id ?? post_comment_id } } }
    : null;
}

function toEvent(flags?: Readonly<Record<string, boolean>>): LinkRule {
  return ({ event_id, parent_comment_id: threadId }, findPath) => {
    const routerLink = fill(findPath(EVENTS_PAGES.generalEventDetailResolver), event_id);
    return routerLink ? { routerLink, extras: { queryParams: { threadId, ...flags } } } : null;
  };
}

function fill(path: string | null, ids: unknown): string | null {
  return path && ids ? fillPathParams(path, ids as Id | Record<string, Id>) : null;
}

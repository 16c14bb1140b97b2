import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { NotificationType } from './notification-type';

/** What a notification is about. The icon belongs to the kind, not to the gateway's answer. */
export abstract class NotificationPayload extends BaseEntity {
  readonly icon_name: IconName | '' = '';
}

export class SecretariatRequestNotificationPayload extends NotificationPayload {
  override readonly icon_name: IconName = 'notification-type-requests';
  @Field('Number') secretariat_request_id?: number | null;
}

export class HealthCheckupNotificationPayload extends SecretariatRequestNotificationPayload {
  override readonly icon_name = 'notification-type-health-checkup';
  @Field('String') reason?: string | null;
}

export class MemberUpdateNotificationPayload extends SecretariatRequestNotificationPayload {
  override readonly icon_name = 'notification-type-member-update';
  @Field('String') reason?: string | null;
}

export class PostNotificationPayload extends NotificationPayload {
  override readonly icon_name: IconName = 'notification-type-new-post';
  @Field('Number') post_id?: number | null;
  @Field('Boolean') is_for_club?: boolean | null;
  @Field('Number') team_id?: number | null;
}

export class PostCommentNotificationPayload extends PostNotificationPayload {
  override readonly icon_name = 'notification-type-new-comment';
  @Field('Number') post_comment_id?: number | null;
}

export class PostCommentResponseNotificationPayload extends PostCommentNotificationPayload {
  @Field('Number') parent_comment_id?: number | null;
}

export class EventNotificationPayload extends NotificationPayload {
  override readonly icon_name: IconName = 'notification-type-events';
  @Field('Number') event_id?: number | null;
}

export class EventUpcomingNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'notification-type-upcoming-event';
  @Field('Number') event_id?: number | null;
}

export class EventCommentNotificationPayload extends EventNotificationPayload {
  @Field('Number') event_comment_id?: number | null;
}

export class EventCommentResponseNotificationPayload extends EventCommentNotificationPayload {
  @Field('Number') parent_comment_id?: number | null;
}

export class EventAttendanceConfirmedNotificationPayload extends EventNotificationPayload {
  override readonly icon_name = 'notification-type-application-organizing-attendance-confirmed';
  @Field('Number') event_attendance_id?: number | null;
}

export class EventAttendanceAcceptedNotificationPayload extends EventNotificationPayload {
  override readonly icon_name = 'notification-type-attendance-accepted';
  @Field('Number') event_attendance_id?: number | null;
}

export class EventAttendanceAcceptedWithPaymentNotificationPayload extends EventAttendanceAcceptedNotificationPayload {
  @Field('Number') payment_id?: number | null;
}

export class EventNominationApprovedNotificationPayload extends EventNotificationPayload {
  @Field('Number') event_attendance_id?: number | null;
}

export class EventAttendanceDeclinedNotificationPayload extends EventNotificationPayload {
  override readonly icon_name = 'notification-type-attendance-declined';
  @Field('Number') event_attendance_id?: number | null;
}

export class PaymentNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'notification-type-payments';
  @Field('Number') payment_id?: number | null;
}

export class MemberAccountTransactionNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'app-user-money';
  @Field('Number') member_account_transaction_id?: number | null;
  @Field('Number') member_account_id?: number | null;
}

export class RecommendationNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'app-recomendation';
}

export class PpcCampaignNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'notification-ppc';
}

export class MailingMessageNotificationPayload extends NotificationPayload {
  @Field('Number') mailing_message_id?: number | null;
  @Field('Number') mailing_outgoing_id?: number | null;
}

export class SignupNotificationPayload extends NotificationPayload {
  override readonly icon_name = 'notification-signup';
  @Field('String') signup_ulid?: string | null;
  @Field('Number') signup_step_participant_record_id?: number | null;
}

type PayloadClass = new (data?: unknown) => NotificationPayload;

const T = NotificationType;

/** Types that are missing here keep what the gateway sends. */
export const NOTIFICATION_PAYLOADS: Readonly<Partial<Record<number, PayloadClass>>> = {
  [T.recommendQor]: RecommendationNotificationPayload,
  [T.mailingMessage]: MailingMessageNotificationPayload,
  [T.secretariatRequestCreated]: SecretariatRequestNotificationPayload,
  [T.secretariatRequestManagementReaction]: SecretariatRequestNotificationPayload,
  [T.secretariatRequestReceivedFromManagement]: SecretariatRequestNotificationPayload,
  [T.secretariatRequestMemberReaction]: SecretariatRequestNotificationPayload,
  [T.healthCheckupConfirmed]: HealthCheckupNotificationPayload,
  [T.healthCheckupRejected]: HealthCheckupNotificationPayload,
  [T.memberUpdateConfirmed]: MemberUpdateNotificationPayload,
  [T.memberUpdateRejected]: MemberUpdateNotificationPayload,
  [T.postCreated]: PostNotificationPayload,
  [T.postCommentAdded]: PostCommentNotificationPayload,
  [T.postCommentResponseAdded]: PostCommentResponseNotificationPayload,
  [T.customSecretariatRequestConfirmed]: SecretariatRequestNotificationPayload,
  [T.customSecretariatRequestRejected]: SecretariatRequestNotificationPayload,
  [T.customSecretariatRequestCreated]: SecretariatRequestNotificationPayload,
  [T.healthCheckupExpiration]: HealthCheckupNotificationPayload,
  [T.ppcCampaignsActivated]: PpcCampaignNotificationPayload,
  [T.eventComment]: EventCommentNotificationPayload,
  [T.eventCommentResponse]: EventCommentResponseNotificationPayload,
  [T.eventUpdated]: EventNotificationPayload,
  [T.eventArchived]: EventNotificationPayload,
  [T.eventCreated]: EventNotificationPayload,
  [T.eventRecovered]: EventNotificationPayload,
  [T.eventUpcoming]: EventUpcomingNotificationPayload,
  [T.eventAttendanceChangedForOrganizer]: EventNotificationPayload,
  [T.eventAttendanceUpdated]: EventNotificationPayload,
  [T.eventApplicationAttendanceApproved]: EventAttendanceAcceptedWithPaymentNotificationPayload,
  [T.eventApplicationAttendanceDisapproved]: EventAttendanceDeclinedNotificationPayload,
  [T.eventApplicationAttendanceConfirmed]: EventAttendanceConfirmedNotificationPayload,
  [T.eventNominationAttendanceConfirmed]: EventAttendanceAcceptedWithPaymentNotificationPayload,
  [T.eventNominationAttendanceApproved]: EventNominationApprovedNotificationPayload,
  [T.eventNominationAttendanceDeclined]: EventAttendanceDeclinedNotificationPayload,
  [T.eventNominationAttendanceDenied]: EventAttendanceDeclinedNotificationPayload,
  [T.eventOrganizingAttendanceApproved]: EventAttendanceAcceptedNotificationPayload,
  [T.paymentPaid]: PaymentNotificationPayload,
  [T.paymentCreated]: PaymentNotificationPayload,
  [T.paymentMaturity]: PaymentNotificationPayload,
  [T.paymentUpdated]: PaymentNotificationPayload,
  [T.paymentCancelled]: PaymentNotificationPayload,
  [T.memberAccountTransactionCreated]: MemberAccountTransactionNotificationPayload,
  [T.signupAccepted]: SignupNotificationPayload,
  [T.signupReturned]: SignupNotificationPayload,
  [T.signupRejected]: SignupNotificationPayload,
  [T.signupStepApproved]: SignupNotificationPayload,
  [T.signupCompletelyAccepted]: SignupNotificationPayload,
  [T.signupStepUnconfirmed]: SignupNotificationPayload,
  [T.signupParticipantUndeclined]: SignupNotificationPayload,
};

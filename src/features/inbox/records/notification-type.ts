/** The gateway's numbers; those between them are no types. */
export enum NotificationType {
  general = 0,
  testing = 1,
  recommendQor = 2,
  mailingMessage = 3,

  secretariatRequestCreated = 10,
  secretariatRequestManagementReaction = 11,
  secretariatRequestReceivedFromManagement = 12,
  secretariatRequestMemberReaction = 13,

  healthCheckupConfirmed = 20,
  healthCheckupRejected = 21,

  memberUpdateConfirmed = 30,
  memberUpdateRejected = 31,

  postCreated = 40,
  postCommentAdded = 41,
  postCommentResponseAdded = 42,

  customSecretariatRequestConfirmed = 50,
  customSecretariatRequestRejected = 51,
  customSecretariatRequestCreated = 52,

  healthCheckupExpiration = 60,
  ppcCampaignsActivated = 70,

  eventComment = 101,
  eventCommentResponse = 102,
  eventUpdated = 103,
  eventArchived = 104,
  eventCreated = 105,
  eventRecovered = 106,
  eventUpcoming = 107,
  eventAttendanceChangedForOrganizer = 108,
  eventAttendanceUpdated = 109,
  eventApplicationAttendanceApproved = 110,
  eventApplicationAttendanceDisapproved = 111,
  eventApplicationAttendanceConfirmed = 112,
  eventNominationAttendanceConfirmed = 120,
  eventNominationAttendanceApproved = 121,
  eventNominationAttendanceDeclined = 122,
  eventNominationAttendanceDenied = 123,
  eventOrganizingAttendanceApproved = 130,

  paymentPaid = 200,
  paymentCreated = 201,
  paymentMaturity = 202,
  paymentUpdated = 203,
  paymentCancelled = 204,
  memberAccountTransactionCreated = 300,

  signupAccepted = 310,
  signupReturned = 311,
  signupRejected = 312,
  signupStepApproved = 313,
  signupCompletelyAccepted = 314,
  signupStepUnconfirmed = 316,
  signupParticipantUndeclined = 317,

  memberFileCreated = 330,
  memberFileUpdated = 331,
  clubAccountMovementResolved = 340,
  clubAccountMovementRejected = 341,
}

/** Their pages open at the comments. */
export const COMMENT_NOTIFICATION_TYPES: readonly NotificationType[] = [
  NotificationType.postCommentAdded,
  NotificationType.postCommentResponseAdded,
  NotificationType.eventComment,
  NotificationType.eventCommentResponse,
];

/** The places of partners' pictures. */
export enum ClubContentImagePlacement {
  GeneralMemberDashboard = 0,
  GeneralTeamBoard = 1,
  GeneralTeamsIndex = 2,
  GeneralTeamsDocumentsIndex = 3,
  GeneralDocumentsIndex = 4,
  GeneralEventsIndex = 5,
  GeneralEventDetail = 6,
  GeneralPostDetail = 7,
  GeneralNotificationsIndex = 8,
  GeneralProfileSettings = 9,
}

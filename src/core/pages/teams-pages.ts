import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

const { positiveNumber } = RouteParamValidators;

export const TEAMS_ROUTE_PATHS = {
  generalTeamsIndex: { id: 'modules.teams.pages/general_teams_index.val', relativePath: 'teams' },
  generalTeamsPostsSearchIndex: {
    id: 'modules.teams.pages/general_teams_posts_search_index.val',
    relativePath: 'search',
  },
  generalTeamDashboard: {
    id: 'modules.teams.pages/general_team_dashboard.val',
    relativePath: ':teamId',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamPostDetail: {
    id: 'modules.teams.pages/general_post_detail.val',
    relativePath: ':teamId/posts/:postId',
    paramValidators: { teamId: positiveNumber, postId: positiveNumber },
  },
  generalTeamMembers: {
    id: 'modules.teams.pages/general_team_members_index.val',
    relativePath: ':teamId/members',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamTrainingGroups: {
    id: 'modules.teams.pages/general_training_groups_index.val',
    relativePath: ':teamId/members/groups',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamAttendanceOverview: {
    id: 'modules.teams.pages/general_team_attendance_overview.val',
    relativePath: ':teamId/attendance-overview',
    paramValidators: { teamId: positiveNumber },
  },
  managementTeamUpdate: {
    id: 'modules.teams.pages/management_update_team.val',
    relativePath: ':teamId/update',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamEventsIndex: {
    id: 'modules.teams.pages/general_team_events_index.val',
    relativePath: ':teamId/events',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamEventDetail: {
    id: 'modules.teams.pages/general_team_event_detail.val',
    relativePath: ':teamId/events/:eventId',
    paramValidators: { teamId: positiveNumber, eventId: positiveNumber },
  },
  generalTeamEventAttendance: {
    id: 'modules.teams.pages/general_team_event_attendance.val',
    relativePath: ':teamId/events/:eventId/attendance',
    paramValidators: { teamId: positiveNumber, eventId: positiveNumber },
  },
  generalTeamDocuments: {
    id: 'modules.teams.pages/general_team_documents_index.val',
    relativePath: ':teamId/documents',
    paramValidators: { teamId: positiveNumber },
  },
  generalTeamDocumentDetail: {
    id: 'modules.teams.pages/general_team_document_detail.val',
    relativePath: ':teamId/documents/:documentId',
    paramValidators: { teamId: positiveNumber, documentId: positiveNumber },
  },
} as const satisfies PageDescriptors;

export const TEAMS_PAGES = pageIdsOf(TEAMS_ROUTE_PATHS);

/** In the address of a team: its wall opens with the posts. */
export const UNREAD_PARAM = 'unread';

import type { Routes } from '@angular/router';
import { TEAMS_ROUTE_PATHS } from '@core/pages/teams-pages';
import { featureToCome } from '../feature-to-come';

/** Fixed words come before placeholders that would take them for a value. */
export const wallsRoutes: Routes = [
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamsIndex, true),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamsPostsSearchIndex),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamDashboard),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamPostDetail),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamMembers),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamEventDetail),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamEventsIndex),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamDocuments),
  featureToCome(TEAMS_ROUTE_PATHS.generalTeamDocumentDetail),
];

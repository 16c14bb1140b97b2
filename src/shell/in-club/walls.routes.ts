import type { Routes } from '@angular/router';
import { lazyComponentPageRoute, neededSoon } from '@core/pages/page-route';
import { TEAMS_ROUTE_PATHS } from '@core/pages/teams-pages';

/** Fixed words come before placeholders that would take them for a value. */
export const wallsRoutes: Routes = [
  neededSoon(
    lazyComponentPageRoute(
      TEAMS_ROUTE_PATHS.generalTeamsIndex,
      () => import('@features/teams/list/teams-index-page.component').then((m) => m.TeamsIndexPageComponent),
      true,
    ),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamsPostsSearchIndex, () =>
    import('@features/teams/search/teams-posts-page.component').then((m) => m.TeamsPostsPageComponent),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamPostDetail, () =>
    import('@features/team-wall/pages/team-post-detail-page.component').then((m) => m.TeamPostDetailPageComponent),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamMembers, () =>
    import('@features/teams/roster/team-members-list-page.component').then((m) => m.TeamMembersListPageComponent),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamEventDetail, () =>
    import('@features/events/pages/event-detail-page.component').then((m) => m.EventDetailPageComponent),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamEventsIndex, () =>
    import('@features/events/pages/team-events-index-page.component').then((m) => m.TeamEventsIndexPageComponent),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamDocuments, () =>
    import('@features/teams/documents/team-documents-list-page.component').then(
      (m) => m.TeamDocumentsListPageComponent,
    ),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamDocumentDetail, () =>
    import('@features/documents/detail/team-document-detail-page.component').then(
      (m) => m.TeamDocumentDetailPageComponent,
    ),
  ),
  lazyComponentPageRoute(TEAMS_ROUTE_PATHS.generalTeamDashboard, () =>
    import('@features/teams/wall/team-detail-page.component').then((m) => m.TeamDetailPageComponent),
  ),
];

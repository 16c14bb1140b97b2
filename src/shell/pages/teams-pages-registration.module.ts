import { NgModule } from '@angular/core';
import { BOARDS_PART, IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { TEAMS_ROUTE_PATHS } from '@core/pages/teams-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class TeamsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const parent = TEAMS_ROUTE_PATHS.generalTeamsIndex;
    const onWalls = { part: BOARDS_PART, parent };
    this.pagesRegisterService.registerPages([
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamsIndex, part: BOARDS_PART, iconName: 'app-team-outline-fill' }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamsPostsSearchIndex, part: IN_CLUB_SEGMENT, parent }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamDashboard, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamPostDetail, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamMembers, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamEventsIndex, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamEventDetail, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamDocuments, ...onWalls }),
      this.page({ ...TEAMS_ROUTE_PATHS.generalTeamDocumentDetail, ...onWalls }),
    ]);
  }
}

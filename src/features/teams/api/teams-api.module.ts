import { NgModule } from '@angular/core';
import { GeneralTeamsApiService } from './general-teams-api.service';
import { ManagementTeamGroupsApiService } from './management-team-groups-api.service';
import { ManagementTeamMembersApiService } from './management-team-members-api.service';
import { ManagementTeamsApiService } from './management-teams-api.service';
import { ManagementTrainerRolesApiService } from './management-trainer-roles-api.service';
import { ManagementTrainingGroupsApiService } from './management-training-groups-api.service';
import { TeamGroupsApiService } from './team-groups-api.service';
import { TeamMembersApiService } from './team-members-api.service';
import { TrainerRolesApiService } from './trainer-roles-api.service';
import { TrainingGroupsApiService } from './training-groups-api.service';

@NgModule({
  providers: [
    GeneralTeamsApiService,
    TeamGroupsApiService,
    TeamMembersApiService,
    TrainerRolesApiService,
    TrainingGroupsApiService,
    ManagementTeamsApiService,
    ManagementTeamGroupsApiService,
    ManagementTeamMembersApiService,
    ManagementTrainerRolesApiService,
    ManagementTrainingGroupsApiService,
  ],
})
export class TeamsApiModule {}

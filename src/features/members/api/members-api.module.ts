import { NgModule } from '@angular/core';
import { GeneralMembersApiService } from './general-members-api.service';
import { GeneralMembersExportsApiService } from './general-members-exports-api.service';
import { HealthCheckupsApiService } from './health-checkups-api.service';
import { ManagementHealthCheckupsApiService } from './management-health-checkups-api.service';
import { ManagementMemberInvitationsApiService } from './management-member-invitations-api.service';
import { ManagementMemberRepresentativesApiService } from './management-member-representatives-api.service';
import { ManagementMemberTagsApiService } from './management-member-tags-api.service';
import { ManagementMembersApiService } from './management-members-api.service';
import { ManagementPositionsApiService } from './management-positions-api.service';
import { PositionsApiService } from './positions-api.service';

@NgModule({
  providers: [
    GeneralMembersApiService,
    GeneralMembersExportsApiService,
    HealthCheckupsApiService,
    ManagementHealthCheckupsApiService,
    ManagementMemberInvitationsApiService,
    ManagementMemberRepresentativesApiService,
    ManagementMemberTagsApiService,
    ManagementMembersApiService,
    ManagementPositionsApiService,
    PositionsApiService,
  ],
})
export class MembersApiModule {}

import { NgModule } from '@angular/core';
import { FisFederationMembersApiService } from './fis-federation-members-api.service';
import { ManagementFederationMembersApiService } from './management-federation-members-api.service';

@NgModule({ providers: [FisFederationMembersApiService, ManagementFederationMembersApiService] })
export class FederationMembersApiModule {}

import { NgModule } from '@angular/core';
import { ManagementSeasonGroupsApiService } from './management-season-groups-api.service';
import { ManagementSeasonsApiService } from './management-seasons-api.service';
import { SeasonsApiService } from './seasons-api.service';

@NgModule({ providers: [SeasonsApiService, ManagementSeasonsApiService, ManagementSeasonGroupsApiService] })
export class SeasonsApiModule {}

import { NgModule } from '@angular/core';
import { SeasonsApiModule } from '@features/teams/api/seasons-api.module';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { ManagementEventsAdvancedFiltersService } from './management-events-advanced-filters.service';

@NgModule({
  imports: [SeasonsApiModule, TeamsApiModule],
  providers: [ManagementEventsAdvancedFiltersService],
})
export class ManagementEventsAdvancedFiltersModule {}

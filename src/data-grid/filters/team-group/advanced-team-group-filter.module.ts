import { NgModule } from '@angular/core';
import { TeamGroupNamesApiService } from './team-group-names-api.service';

/** Goes with every team group filter that a page offers. */
@NgModule({ providers: [TeamGroupNamesApiService] })
export class AdvancedTeamGroupFilterModule {}

import { NgModule } from '@angular/core';
import { DataViewsModalFormsModule } from '@data-grid/export/data-views-modal-forms.module';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { EventsApiModule } from '../api/events-api.module';
import { ManagementEventActionsService } from './management-event-actions.service';

@NgModule({
  imports: [DataViewsModalFormsModule, EventsApiModule, TeamsApiModule],
  providers: [ManagementEventActionsService],
})
export class ManagementEventActionsModule {}

import { NgModule } from '@angular/core';
import { EnumeratorsModule } from '@features/enumerators/enumerators.module';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { ManagementEventCancellationTypesActionsService } from './management-event-cancellation-types-actions.service';

@NgModule({
  imports: [EnumeratorsModule, EventsApiModule],
  providers: [ManagementEventCancellationTypesActionsService],
})
export class EventCancellationTypesModule {}

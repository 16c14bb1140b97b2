import { NgModule } from '@angular/core';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { AttendanceTypesApiService } from './attendance-types-api.service';
import { EventAttendancesApiService } from './event-attendances-api.service';
import { EventAttendancesExportsApiService } from './event-attendances-exports-api.service';
import { EventCancellationTypesApiService } from './event-cancellation-types-api.service';
import { EventCommentsApiService } from './event-comments-api.service';
import { EventTypesApiService } from './event-types-api.service';
import { EventsApiService } from './events-api.service';
import { GeneralEventAttachmentApiService } from './general-event-attachment-api.service';
import { GeneralEventCovidInfectivitiesApiService } from './general-event-covid-infectivities-api.service';
import { ManagementEventBulkActionsApiService } from './management-event-bulk-actions-api.service';
import { ManagementEventTypesApiService } from './management-event-types-api.service';
import { ManagementEventsApiService } from './management-events-api.service';
import { PlaceEventsApiService } from './place-events-api.service';
import { PlanningEventsApiService } from './planning-events-api.service';
import { StateAttendanceBulkActionsApiService } from './state-attendance-bulk-actions-api.service';

@NgModule({
  imports: [PlacesApiModule, TeamsApiModule, MembersApiModule],
  providers: [
    AttendanceTypesApiService,
    EventAttendancesApiService,
    EventAttendancesExportsApiService,
    EventCancellationTypesApiService,
    EventCommentsApiService,
    EventTypesApiService,
    EventsApiService,
    GeneralEventAttachmentApiService,
    GeneralEventCovidInfectivitiesApiService,
    ManagementEventBulkActionsApiService,
    ManagementEventTypesApiService,
    ManagementEventsApiService,
    PlaceEventsApiService,
    PlanningEventsApiService,
    StateAttendanceBulkActionsApiService,
  ],
})
export class EventsApiModule {}

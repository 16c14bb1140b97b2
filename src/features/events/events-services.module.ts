import { NgModule } from '@angular/core';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { EventAttendanceLimitService } from './attendance/event-attendance-limit.service';
import { EventRightsService } from './attendance/event-rights.service';
import { EventLinkResolver } from './links/event-link-resolver.service';

@NgModule({
  imports: [TeamsApiModule],
  providers: [EventAttendanceLimitService, EventLinkResolver, EventRightsService],
})
export class EventsServicesModule {}

import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { Event } from '../records/event';

/** Events as those who plan them see them. */
@Injectable()
export class PlanningEventsApiService extends CrudApiService<Event> {
  readonly endpoint = 'planning-events';
  readonly model = Event;
}

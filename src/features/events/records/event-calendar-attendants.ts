import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { EventCalendarAttendant } from './event-calendar-attendant';

/** The people whom the calendar names in an event. */
export class EventCalendarAttendants extends BaseEntity {
  @Field([EventCalendarAttendant]) attendants?: EventCalendarAttendant[] | null;
  /** So many more come. */
  @Field('Number') additional_count?: number | null;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { EventAttendanceState } from '@features/events/records/event-attendance-state';
import { EventType } from '@features/events/records/event-type';
import { PaymentGroup } from '@features/payments/records/payment-group';
import { Place } from '@features/places/records/place';

/** What the list of events knows of each beside the columns. */
export class ManagementEventsExtraData extends BaseEntity {
  @Field(Place) related_place?: Place | null;
  @Field(EventType) event_type?: EventType | null;
  @Field('Array') related_team_ids?: number[] | null;
  @Field('Array') training_group_ids?: number[] | null;
  /** Each purpose counts in its own way; see `createEventSummary`. */
  @Field('Object') summary?: object | null;
  /** Later ones of the same repetition. */
  @Field('Number') future_events_count?: number | null;
  @Field([PaymentGroup]) payment_groups?: PaymentGroup[] | null;
  @Field(EventAttendanceState) attendance_state?: EventAttendanceState | null;
  @Field('Array') team_ids?: number[] | null;
}

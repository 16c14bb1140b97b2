import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** How many members stand on an event's sheet. */
export class EventAttendanceState extends BaseEntity {
  @Field('Number') total?: number | null;
  @Field('Number') players?: number | null;
  @Field('Number') organizers?: number | null;
}

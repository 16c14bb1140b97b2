import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** How the calendar shows an event to the acting member. */
export class MyEventAttendanceState extends BaseEntity {
  /** 1 is faded, 2 outlined. */
  @Field('Number') display?: number | null;
  @Field('Number') state?: number | null;
}

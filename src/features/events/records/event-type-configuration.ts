import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class EventTypeConfiguration extends BaseEntity {
  @Field('Boolean') show_attendants_in_calendar?: boolean | null;
  @Field('Number') attendants_count_in_calendar?: number | null;
  @Field('Number') attendants_sorting_in_calendar?: number | null;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Event } from './event';

export class PlaceEventsGroup extends BaseEntity {
  /** Also those that the member may not see. */
  @Field('Number') events_count?: number | null;
  @Field([() => Event]) events?: Event[] | null;
}

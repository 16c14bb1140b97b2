import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { PlaceEventsGroup } from './place-events-group';

/** What else takes place at a place at the same time. */
export class PlaceEvents extends BaseEntity {
  @Field(PlaceEventsGroup) place?: PlaceEventsGroup | null;
  /** At the places that contain it. */
  @Field(PlaceEventsGroup) ancestor_places?: PlaceEventsGroup | null;
  /** At the places within it. */
  @Field(PlaceEventsGroup) descendant_places?: PlaceEventsGroup | null;
  @Field('Boolean') can_create_colliding_events?: boolean | null;
}

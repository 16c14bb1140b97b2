import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** The gateway computes other fields from this one. */
export class DynamicFormFieldReactivity extends BaseEntity {
  /** Names of fields; "." is the field itself, "@" stands for the index of an item: "children.@.price". */
  @Field('Array') affected_fields?: string[];
}

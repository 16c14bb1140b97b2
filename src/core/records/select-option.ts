import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A value that can be chosen, with its label in the user's language. */
export class SelectOption extends BaseEntity {
  @Field(['String', 'Number']) value?: string | number | null;
  @Field('String') label?: string | null;
  @Field('Number') order?: number | null;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** The gateway judges the value as soon as it is entered. */
export class DynamicFormFieldValidation extends BaseEntity {
  /** Fields without which it can't; written like the affected fields of `DynamicFormFieldReactivity`. */
  @Field('Array') depends_on?: string[];
  @Field('Boolean') server_required?: boolean | null;
}

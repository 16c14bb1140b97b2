import { Field } from '@core/entity/field';
import { NumberRange } from '@core/values/number-range';
import { DynamicFormBaseItem } from './dynamic-form-base-item';
import { DynamicFormButton } from './dynamic-form-button';
import { DynamicFormItem, type TypedDynamicFormItem } from './dynamic-form-item';
import { DynamicFormSubFormItem } from './dynamic-form-sub-form-item';

/** A list of equal little forms, to which the user may add some: children, contacts, bags. */
export class DynamicFormSubForm extends DynamicFormBaseItem {
  @Field('String') name?: string | null;
  /** How many there may be. */
  @Field(NumberRange) limit?: NumberRange | null;
  @Field(DynamicFormButton) new_button?: DynamicFormButton | null;
  @Field(() => DynamicFormSubFormItem) new_template?: DynamicFormSubFormItem | null;
  @Field([() => DynamicFormItem]) items?: TypedDynamicFormItem[];
}

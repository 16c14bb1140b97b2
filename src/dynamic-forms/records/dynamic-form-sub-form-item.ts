import { Field } from '@core/entity/field';
import { DynamicFormBaseItem } from './dynamic-form-base-item';
import { DynamicFormItem, type TypedDynamicFormItem } from './dynamic-form-item';

/** One of the equal little forms of a sub-form. */
export class DynamicFormSubFormItem extends DynamicFormBaseItem {
  @Field([() => DynamicFormItem]) items?: TypedDynamicFormItem[];
}

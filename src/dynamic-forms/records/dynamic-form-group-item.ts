import { Field } from '@core/entity/field';
import { DynamicFormHintedItem } from './dynamic-form-hinted-item';
import { DynamicFormItem, type TypedDynamicFormItem } from './dynamic-form-item';

/** Things that belong together on the screen. Its fields stand in the form like those around it. */
export class DynamicFormGroupItem extends DynamicFormHintedItem {
  @Field('String') icon_id?: string | null;
  @Field([() => DynamicFormItem]) items?: TypedDynamicFormItem[];
}

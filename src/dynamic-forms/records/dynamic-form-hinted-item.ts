import { Field } from '@core/entity/field';
import { DynamicFormBaseItem } from './dynamic-form-base-item';

export abstract class DynamicFormHintedItem extends DynamicFormBaseItem {
  @Field('String') tooltip?: string | null;
  @Field('String') help_text?: string | null;
}

import { Field } from '@core/entity/field';
import { DynamicFormBaseItem } from './dynamic-form-base-item';

export enum DynamicFormTextItemType {
  Alert = 2,
  Heading = 3,
}

export class DynamicFormTextItem extends DynamicFormBaseItem {
  /** May hold HTML. */
  @Field('String') text?: string | null;
  /** Of an alert. */
  @Field('String') title?: string | null;
  /** Of an alert: the name of an atom. */
  @Field('String') color_type?: string | null;
  /** Any other type is a plain text. */
  @Field('Number') type?: DynamicFormTextItemType | null;
}

import { Field } from '@core/entity/field';
import { DynamicFormChangedItemsAnswer } from './dynamic-form-changed-items-answer';

/** The gateway has stored a form. */
export class DynamicFormSubmitAnswer extends DynamicFormChangedItemsAnswer {
  @Field('Number') result_type?: number | null;
  /** For whoever has opened the form, such as the new record. */
  @Field('Object') result?: unknown;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { DynamicFormChanges } from './dynamic-form-changes';

export class DynamicFormChangedItemsAnswer extends BaseEntity {
  @Field(DynamicFormChanges) form?: DynamicFormChanges | null;
}

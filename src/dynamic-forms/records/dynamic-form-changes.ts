import { BaseEntity } from '@core/entity/base-entity';
import type { FieldErrorMessage } from '@core/errors/api-validation-error';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { DynamicFormItem } from './dynamic-form-item';

/** What has become of fields after others have changed. */
export class DynamicFormChanges extends BaseEntity {
  /** By the full paths of the fields. */
  changed_items!: Readonly<Record<string, DynamicFormItem>>;
  /** By "data." and the full paths of the fields. */
  errors?: Readonly<Record<string, FieldErrorMessage>>;

  override fillWithData(data: unknown): void {
    const { changed_items, errors } = (data ?? {}) as Record<string, unknown>;
    const items = Object.entries(isPlainRecord(changed_items) ? changed_items : {});
    this.changed_items = Object.fromEntries(items.map(([path, item]) => [path, new DynamicFormItem(item)]));
    if (isPlainRecord(errors)) this.errors = errors as DynamicFormChanges['errors'];
  }
}

import { isPlainRecord } from '@core/lib/is-plain-record';
import type { DynamicFormData } from '../api/dynamic-form-submit-value';

/** What a page adds to a filled form. On the same field it wins. */
export function addFormValue(data: DynamicFormData, added: DynamicFormData | null | undefined): DynamicFormData {
  return isPlainRecord(data) && isPlainRecord(added) ? { ...data, ...added } : data;
}

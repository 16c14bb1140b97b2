import type { DescribedFormControl } from '@forms/controls/base/described-form-control';

/** The id of the text that names a field, where the field can't do so itself. */
export function controlLabelId({ _id }: Pick<DescribedFormControl, '_id'>): string {
  return `${_id}-label`;
}

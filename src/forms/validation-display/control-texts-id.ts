import type { DescribedFormControl } from '@forms/controls/base/described-form-control';

/** The id of the block with the texts under a control, for the field that they describe. */
export function controlTextsId({ _id }: Pick<DescribedFormControl, '_id'>): string {
  return `${_id}-texts`;
}

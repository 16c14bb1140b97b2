import type { DescribedFormControl } from '@forms/controls/base/described-form-control';

/** The id of the dialog that a field opens. */
export function pickerId({ _id }: Pick<DescribedFormControl, '_id'>): string {
  return `${_id}-picker`;
}

import { type DataGridModifier, withFilter } from './data-grid-modifiers';
import { FilterOperator } from './filter-operator';

/** Asks only for what belongs to records of one kind; without a kind, for all. */
export const referenceTypeFilterModifier = (referenceType: number | null | undefined): DataGridModifier =>
  withFilter('reference_type', FilterOperator.EQUAL, referenceType ?? undefined);

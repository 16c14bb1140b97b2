import type { FilterTuple } from '@core/query/data-grid-filter';
import { type DataGridModifier, noModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';

/** What can be chosen beside a team group. */
export enum TeamGroupChoice {
  all = 'all',
  none = 'none',
}

/** Narrows a query to a team group, by its id. */
export function teamGroupFilterModifier(choice: number | TeamGroupChoice | null | undefined): DataGridModifier {
  if (!choice || choice === TeamGroupChoice.all) return noModifier;
  return withFilter('team_group_id', FilterOperator.EQUAL, choice === TeamGroupChoice.none ? null : choice);
}

/** The same as entries of a filter, for a team group's record. */
export function teamGroupFilters(choice: { id: number } | TeamGroupChoice | null | undefined): FilterTuple[] {
  if (!choice || choice === TeamGroupChoice.all) return [];
  return [[['team_group_id'], FilterOperator.EQUAL, choice === TeamGroupChoice.none ? null : choice.id]];
}

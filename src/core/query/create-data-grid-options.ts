import type { FilterCloneOptions } from './data-grid-filter';
import { DataGridOptions } from './data-grid-options';
import type { DataGridModifier } from './data-grid-modifiers';

export interface CloneFilterOptions extends FilterCloneOptions {
  ignoreDefaultFilters?: boolean;
}

export interface DerivedOptions {
  dataGridOptions: DataGridOptions;
  filterOptions?: CloneFilterOptions;
  modifiers?: readonly DataGridModifier[];
}

export function createDataGridOptions(...modifiers: readonly DataGridModifier[]): DataGridOptions {
  return apply(new DataGridOptions(), modifiers);
}

/** A changed copy; the given options stay as they are. */
export function modifyDataGridOptions(
  options: DataGridOptions,
  ...modifiers: readonly DataGridModifier[]
): DataGridOptions {
  return apply(options.clone(), modifiers);
}

export function cloneDataGridOptions(
  options: DataGridOptions,
  { ignoreDefaultFilters, preserveFiltersDefaultFlag }: CloneFilterOptions = {},
): DataGridOptions {
  const clone = options.clone();
  if (ignoreDefaultFilters) {
    clone.filter.filters = clone.filter.filters.filter(
      ({ fields }) => !options.filter.findFilterByColumns(fields)?.considerAsDefault,
    );
    clone.filter.checkActiveFilters();
  } else if (preserveFiltersDefaultFlag !== undefined) {
    clone.filter = options.filter.clone({ preserveFiltersDefaultFlag });
  }
  return clone;
}

export function deriveDataGridOptions({
  dataGridOptions,
  filterOptions,
  modifiers = [],
}: DerivedOptions): DataGridOptions {
  return apply(cloneDataGridOptions(dataGridOptions, filterOptions), modifiers);
}

function apply(options: DataGridOptions, modifiers: readonly DataGridModifier[]): DataGridOptions {
  for (const modify of modifiers) modify(options);
  return options;
}

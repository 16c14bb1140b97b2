import type { DataGridFilterItem } from './data-grid-filter-item';
import type { DataGridOptions } from './data-grid-options';
import { DataGridPaginator } from './data-grid-paginator';
import type { DataGridSorter } from './data-grid-sorter';
import type { FilterOperator } from './filter-operator';
import type { OutputFormat } from './output-format';

/** Changes the options it is given; `createDataGridOptions` and its kin take any number of them. */
export type DataGridModifier = (options: DataGridOptions) => void;

export interface FilterModifierOptions {
  shouldConsiderFilterAsDefault?: boolean;
}

export const withFilter =
  (
    field: string | readonly string[],
    operator: FilterOperator | undefined,
    value: unknown,
    { shouldConsiderFilterAsDefault }: FilterModifierOptions = {},
  ): DataGridModifier =>
  ({ filter }) =>
    filter.resolveFilter(typeof field === 'string' ? [field] : field, operator, value, shouldConsiderFilterAsDefault);

export const withFilterItem =
  ({ fields, operator, value, considerAsDefault }: DataGridFilterItem): DataGridModifier =>
  ({ filter }) =>
    filter.resolveFilter(fields, operator, value, considerAsDefault);

export const withSort =
  (field: string, direction: Parameters<DataGridSorter['resolveItem']>[1]): DataGridModifier =>
  ({ sorter }) =>
    sorter.resolveItem(field, direction);

export const sortByOrder = withSort('order', 'ascend');
export const sortByPosition = withSort('position', 'ascend');
export const sortByCreatedDesc = withSort('created_at', 'descend');

export const withRelations =
  (names: readonly string[]): DataGridModifier =>
  (options) =>
    (options.withRelations = [...names]);

export const withOnlyColumns =
  (names: readonly string[]): DataGridModifier =>
  (options) =>
    (options.onlyColumns = [...names]);

export const withExceptColumns =
  (names: readonly string[]): DataGridModifier =>
  (options) =>
    (options.exceptColumns = [...names]);

export const withDeleted: DataGridModifier = (options) => (options.withDeleted = true);

export const withPagination =
  (perPage: number = DataGridPaginator.defaultItemsCountPerPage): DataGridModifier =>
  ({ paginator }) => {
    paginator.isActive = true;
    paginator.perPage = perPage;
  };

export const withFirstPage: DataGridModifier = ({ paginator }) => (paginator.page = 1);

export const withoutPagination: DataGridModifier = ({ paginator }) => (paginator.forceTurnedOff = true);

export const withVisibleCells =
  (names: readonly string[]): DataGridModifier =>
  (options) =>
    (options.visibleCells = [...names]);

export const withOutputFormat =
  (format: OutputFormat): DataGridModifier =>
  (options) =>
    (options.outputFormat = format);

export const withSearch =
  (keyword: string | undefined): DataGridModifier =>
  (options) =>
    (options.fulltextSearchKeyword = keyword);

export const withSuggest =
  (value: string | null | undefined): DataGridModifier =>
  (options) =>
    (options.suggest = value ?? undefined);

/** Stands in conditional lists. */
export const noModifier: DataGridModifier = () => undefined;

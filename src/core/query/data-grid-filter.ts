import { Subject } from 'rxjs';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { toBase64Json } from '@core/lib/to-base64-json';
import { DataGridFilterItem, type FilterItemJson } from './data-grid-filter-item';
import { FilterNullValue, type FilterOperator } from './filter-operator';

export type FilterTuple = readonly [
  fields: readonly string[],
  operator: FilterOperator | undefined,
  value: unknown,
  isDefault?: boolean,
];

export interface DefaultableFilter {
  f?: readonly [fields: readonly string[], operator: FilterOperator, value: unknown];
  isDefault?: boolean;
}

export interface FilterJsonOptions {
  removeDefaultFilters?: boolean;
}

export interface FilterCloneOptions {
  preserveFiltersDefaultFlag?: boolean;
}

/** The filters of a list request, in the order in which they were set. */
export class DataGridFilter {
  filters: DataGridFilterItem[] = [];
  /** Whether one of them is more than a default. */
  hasActiveFilter = false;
  readonly filterChanged = new Subject<true>();

  static createFromJSON(wireFilters: readonly FilterItemJson[]): DataGridFilter {
    return DataGridFilter.create(...wireFilters.map(({ f, o, v }) => [f, o, v ?? FilterNullValue.null] as const));
  }

  static createFromBase64(text: string): DataGridFilter {
    return DataGridFilter.createFromJSON(fromBase64Json(text) as FilterItemJson[]);
  }

  static create(...entries: readonly (FilterTuple | null | undefined | false)[]): DataGridFilter {
    const filter = new DataGridFilter();
    for (const entry of entries) if (entry) filter.resolveFilter(...entry);
    return filter;
  }

  static createWithDefaults(...entries: readonly DefaultableFilter[]): DataGridFilter {
    return DataGridFilter.create(...entries.map(({ f, isDefault }) => f && ([...f, isDefault] as const)));
  }

  get toBase64(): string {
    return toBase64Json(this.getInJSON());
  }

  get toSingleFilterRecord(): (readonly [readonly string[], FilterOperator | undefined, unknown])[] {
    return this.filters.map(({ fields, operator, value }) => [fields, operator, value]);
  }

  /** Replaces the filter of the same fields and operator. An absent value removes it; null compares with null. */
  resolveFilter(
    fields: readonly string[],
    operator: FilterOperator | undefined,
    value: unknown,
    isDefault = false,
  ): void {
    const others = this.filters.filter((item) => item.operator !== operator || !item.hasSameFields(fields));
    const isRemoved = others.length < this.filters.length;
    const isAdded = value !== undefined;
    this.filters = isAdded ? [...others, new DataGridFilterItem(fields, operator, value, isDefault)] : others;
    this.checkActiveFilters();
    if (isRemoved || isAdded) this.filterChanged.next(true);
  }

  /** Leaves `hasActiveFilter` as it was until it is next worked out. */
  removeFilter(fields: readonly string[]): void {
    const others = this.filters.filter((item) => !item.hasSameFields(fields));
    const isRemoved = others.length < this.filters.length;
    this.filters = others;
    if (isRemoved) this.filterChanged.next(true);
  }

  removeAllFilters(): void {
    this.filters = [];
    this.checkActiveFilters();
  }

  /** The filters all of whose fields are among the columns. */
  findAllFiltersByColumns(columns: readonly string[]): DataGridFilterItem[] {
    return this.filters.filter(({ fields }) => fields.every((field) => columns.includes(field)));
  }

  findFilterByColumns(columns: readonly string[]): DataGridFilterItem | null {
    return this.findAllFiltersByColumns(columns)[0] ?? null;
  }

  isAtLeastOneFilterActive(listOfColumnLists: readonly (readonly string[])[]): boolean {
    return listOfColumnLists.some((columns) => !!this.findFilterByColumns(columns));
  }

  getDefaultFilters(): DataGridFilterItem[] {
    return this.filters.filter((item) => item.considerAsDefault);
  }

  checkActiveFilters(): void {
    this.hasActiveFilter = this.filters.some((item) => !item.considerAsDefault);
  }

  getInJSON({ removeDefaultFilters }: FilterJsonOptions = {}): FilterItemJson[] {
    return this.filters.filter((item) => !removeDefaultFilters || !item.considerAsDefault).map((item) => item.inJSON);
  }

  clone({ preserveFiltersDefaultFlag }: FilterCloneOptions = {}): DataGridFilter {
    const clone = DataGridFilter.createFromJSON(this.getInJSON());
    if (!preserveFiltersDefaultFlag) return clone;
    const defaults = new Set(this.getDefaultFilters().flatMap(({ fields }) => clone.findAllFiltersByColumns(fields)));
    clone.filters = clone.filters.map((item) =>
      defaults.has(item) ? new DataGridFilterItem(item.fields, item.operator, item.value, true) : item,
    );
    clone.checkActiveFilters();
    return clone;
  }
}

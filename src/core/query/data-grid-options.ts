import { DataGridFilter, type FilterJsonOptions } from './data-grid-filter';
import type { FilterItemJson } from './data-grid-filter-item';
import { DataGridPaginator, type PaginatorJson, type QueryParameters } from './data-grid-paginator';
import { DataGridSorter } from './data-grid-sorter';
import type { OutputFormat } from './output-format';

/** What a saved data view keeps of a query. */
export interface DataViewJson {
  properties: readonly string[];
  filters: readonly FilterItemJson[];
  sorts: readonly string[];
}

export interface ParametersJson extends DataViewJson {
  suggest?: string;
  search?: string;
  pagination: PaginatorJson;
}

/** The query of a list request. Build it with `createDataGridOptions` and the modifiers. */
export class DataGridOptions {
  paginator = new DataGridPaginator();
  sorter = new DataGridSorter();
  filter = new DataGridFilter();
  fetchDeleted?: boolean;
  withDeleted?: boolean;
  onlyColumns?: string[];
  exceptColumns?: string[];
  withRelations?: string[];
  withEmbeds?: string[];
  fulltextSearchKeyword?: string;
  suggest?: string;
  visibleCells?: string[];
  outputFormat?: OutputFormat;
  isTree?: boolean;

  static parseFromJSON({ properties, filters, sorts }: DataViewJson): DataGridOptions {
    const options = new DataGridOptions();
    options.sorter = DataGridSorter.createFromJSON(sorts);
    options.filter = DataGridFilter.createFromJSON(filters);
    options.visibleCells = [...properties];
    return options;
  }

  static parseFromBase64(params: Readonly<Record<string, unknown>>): DataGridOptions {
    const text = (key: string): string | undefined => (params[key] ? String(params[key]) : undefined);
    const list = (key: string): string[] | undefined => text(key)?.split(',');
    const options = new DataGridOptions();
    options.paginator = DataGridPaginator.createFromJSON(params);
    options.sorter = DataGridSorter.createFromJSON(list('sort') ?? []);
    options.filter = DataGridFilter.createFromBase64(text('filters') ?? 'W10');
    options.withRelations = list('with');
    options.withEmbeds = list('embed');
    options.onlyColumns = list('only');
    options.exceptColumns = list('except');
    options.visibleCells = list('properties');
    options.fetchDeleted = !!params['deleted'];
    options.withDeleted = !!params['with_deleted'];
    options.fulltextSearchKeyword = text('search');
    options.suggest = text('suggest');
    options.outputFormat = text('format') as OutputFormat | undefined;
    options.isTree = !!params['tree'];
    return options;
  }

  /** Same filters, sorting and properties; paging, search and the rest are not compared. */
  static areOptionsSame(a: unknown, b: unknown, filterOptions?: FilterJsonOptions): boolean {
    return (
      a instanceof DataGridOptions &&
      b instanceof DataGridOptions &&
      JSON.stringify(a.getInDataViewJSON(filterOptions)) === JSON.stringify(b.getInDataViewJSON(filterOptions))
    );
  }

  /** The query parameters; their order is part of the contract. */
  get parameters(): QueryParameters {
    const sort = this.sorter.toJSON();
    const names = (key: string, list: readonly string[] | undefined): QueryParameters =>
      list?.length ? { [key]: [...new Set(list)].join(',') } : {};
    return {
      ...(this.paginator.isActive && this.paginator.urlPaginatorData),
      ...(this.paginator.forceTurnedOff && { paginated: 0 }),
      ...(sort && { sort }),
      ...(this.filter.filters.length && { filters: this.filter.toBase64 }),
      ...(this.fetchDeleted && { deleted: 1 }),
      ...(this.withDeleted && { with_deleted: 1 }),
      ...names('only', this.onlyColumns),
      ...names('except', this.exceptColumns),
      ...names('with', this.withRelations),
      ...names('embed', this.withEmbeds),
      ...(this.fulltextSearchKeyword && { search: this.fulltextSearchKeyword }),
      ...(this.suggest && { suggest: this.suggest }),
      ...names('properties', this.visibleCells),
      ...(this.outputFormat && { format: this.outputFormat }),
      ...(this.isTree && { tree: true }),
    } as QueryParameters;
  }

  getInDataViewJSON(filterOptions?: FilterJsonOptions): DataViewJson {
    return {
      properties: this.visibleCells ?? [],
      filters: this.filter.getInJSON(filterOptions),
      sorts: this.sorter.sorterData,
    };
  }

  getParametersJSON(): ParametersJson {
    return {
      ...this.getInDataViewJSON(),
      suggest: this.suggest,
      search: this.fulltextSearchKeyword,
      pagination: this.paginator.paginatorDataJSON,
    };
  }

  /** Keeps what the parameters carry; filters lose their default marks. */
  clone(): DataGridOptions {
    return DataGridOptions.parseFromBase64(this.parameters);
  }
}

import { ErrorHandler, Injectable, inject, signal } from '@angular/core';
import { EMPTY, type Observable, Subject, defaultIfEmpty, map, of, startWith, switchMap, take, tap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { createDataGridOptions, deriveDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { type DataGridModifier, withPagination, withVisibleCells } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import type { DataViewPage } from '@data-grid/schemas/api/data-view-data-loader';
import { DynamicDataViewSchemasApiService } from '@data-grid/schemas/api/dynamic-data-view-schemas-api.service';
import { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { DYNAMIC_DATA_VIEW } from './dynamic-data-view-options';

const KEEP_DEFAULTS = { preserveFiltersDefaultFlag: true };

/** Where a data view takes its columns and rows from. */
@Injectable()
export class DataViewSourceService {
  private readonly view = inject(DYNAMIC_DATA_VIEW);
  private readonly dynamicDataViewSchemasApiService = inject(DynamicDataViewSchemasApiService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly retry$ = new Subject<void>();

  /** The view can't even say which columns it has. */
  readonly isSchemaMissing = signal(false);

  /** Read once for the whole life of the view. */
  readonly schema$ = this.retry$.pipe(
    startWith(undefined),
    tap(() => this.isSchemaMissing.set(false)),
    switchMap(() =>
      this.dynamicDataViewSchemasApiService
        .getDataViewSchema(this.view.DYNAMIC_DATA_VIEW_NAME)
        .pipe(take(1), reportFailure(this.errorHandler), defaultIfEmpty(null)),
    ),
    // An answer may come without its body.
    tap((schema) => this.isSchemaMissing.set(!schema?.defaults)),
    switchMap((schema) => (schema?.defaults ? of(schema) : EMPTY)),
    shareUntilDestroyed(),
  );

  /** The query with which the view begins when nobody has changed it yet. */
  readonly startingQuery$ = this.schema$.pipe(
    switchMap(({ defaults }) => {
      const query = this.view.createDefaultOptions();
      query.visibleCells = [...defaults.properties];
      query.sorter = DataGridSorter.createFromJSON(defaults.sorts);
      return this.applyQueryBuilderModifiers$(query);
    }),
    shareUntilDestroyed(),
  );

  private readonly loader$ = this.schema$.pipe(
    map(({ data_url }) =>
      this.dynamicDataViewSchemasApiService.createDataViewDataLoader(
        data_url,
        dataItemClassOf(this.view.DATA_ITEM_REFERENCE_TYPE),
        this.view.EXTRA_DATA_PAYLOAD_MODEL,
      ),
    ),
  );

  loadSchemaAgain(): void {
    this.dynamicDataViewSchemasApiService.clearCache();
    this.retry$.next();
  }

  /** One page of the rows that the member may see. */
  loadRows(query: DataGridOptions): Observable<DataViewPage<DynamicDataViewDataItem>> {
    const { FILTER_BY_PERMISSION_TYPE: permission = 'read', ALWAYS_LOADED_PROPERTIES: properties } = this.view;
    const isPermitted = canPermissionFilterModifier(permission, { considerFilterAsDefault: true });
    return this.applyQueryBuilderModifiers$(query).pipe(
      map((modified) => derive(modified, [isPermitted])),
      switchMap((request) => this.loader$.pipe(switchMap((load) => load(request, properties).pipe(take(1))))),
    );
  }

  /** How many rows a filter lets through. */
  countRows(filter: DataGridFilter): Observable<number> {
    const query = createDataGridOptions(
      withPagination(0),
      withVisibleCells([]),
      (options) => (options.filter = filter.clone()),
    );
    return this.loader$.pipe(
      take(1),
      switchMap((load) => load(query)),
      take(1),
      map(({ meta }) => meta?.item_count ?? 0),
    );
  }

  private applyQueryBuilderModifiers$(query: DataGridOptions): Observable<DataGridOptions> {
    return (
      this.view.getAdditionalQueryBuilderModifiers$?.().pipe(map((modifiers) => derive(query, modifiers))) ?? of(query)
    );
  }
}

/** A changed copy in which default filters stay what they are. */
function derive(dataGridOptions: DataGridOptions, modifiers: readonly DataGridModifier[]): DataGridOptions {
  return deriveDataGridOptions({ dataGridOptions, filterOptions: KEEP_DEFAULTS, modifiers });
}

/** Permissions of a row are asked about the type of record that it stands for. */
function dataItemClassOf(referenceType: number): new (data?: unknown) => DynamicDataViewDataItem {
  return class extends DynamicDataViewDataItem {
    override REFERENCE_TYPE = referenceType;
  };
}

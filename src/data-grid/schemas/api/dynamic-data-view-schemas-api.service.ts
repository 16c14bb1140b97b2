import { Injectable } from '@angular/core';
import { filter, map, switchMap } from 'rxjs';
import { BaseApiService, dataOf } from '@core/api/base-api.service';
import { coerceRequestOptions } from '@core/api/request-options';
import { readByPost } from '@core/http/is-change';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { joinUrl } from '@core/lib/join-url';
import type { EntityClass } from '@core/lib/nested-factory';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withVisibleCells } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import type { DynamicDataViewDataItem } from '../records/dynamic-data-view-data-item';
import { DynamicDataViewSchema } from '../records/dynamic-data-view-schema';
import type { DataViewDataLoader } from './data-view-data-loader';

const ALL_PROPERTIES = ['*'];

/** Reads how grids look, and where their rows are. */
@Injectable()
export class DynamicDataViewSchemasApiService extends BaseApiService {
  readonly endpoint = 'data-view-schemas';
  override readonly cacheEnabled = true;

  getDataViewSchema(name: string) {
    return this.buildUrl(name).pipe(
      switchMap((url) => this.get(url)),
      map((answer) => new DynamicDataViewSchema(answer)),
    );
  }

  createDataViewDataLoader<Row extends DynamicDataViewDataItem>(
    dataUrl: string,
    rowClass: EntityClass<Row>,
    extraDataClass?: EntityClass | null,
  ): DataViewDataLoader<Row> {
    const toRow = (item: unknown): Row => {
      const row = new rowClass(item);
      if (extraDataClass) row.extra_data = new extraDataClass((item as { extra_data?: unknown }).extra_data ?? {});
      return row;
    };
    // The list itself says that its rows can't be had, and keeps its tools: another filter may help.
    return (options, alwaysLoadedProperties) =>
      this.apiEnvironment$.pipe(
        map((environment) => environment?.apiUrl),
        filter((apiUrl) => !!apiUrl),
        switchMap((apiUrl = '') =>
          this.httpClient.post<PagedResponse>(
            joinUrl(apiUrl, dataUrl),
            { properties: propertiesOf(options, alwaysLoadedProperties) },
            {
              ...coerceRequestOptions({
                ...QUIET_REQUEST,
                options: options && modifyDataGridOptions(options, withVisibleCells([])),
              }).httpOptions,
              context: readByPost(),
            },
          ),
        ),
        map((answer) => ({ meta: answer?.meta, data: dataOf(answer).map(toRow) })),
      );
  }
}

/** They travel in the body: the address would become too long. */
function propertiesOf(options?: DataGridOptions, alwaysLoaded: readonly string[] = []): readonly string[] {
  return options?.visibleCells ? [...new Set([...options.visibleCells, ...alwaysLoaded])] : ALL_PROPERTIES;
}

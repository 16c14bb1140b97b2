import { type Observable, forkJoin, map, of, take } from 'rxjs';
import { chunkArray } from '@core/lib/chunk-array';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';

export interface ChunkedLoad<T> {
  ids: readonly (number | string)[];
  dataLoader: (options: DataGridOptions) => Observable<readonly T[]>;
  defaultOptions?: DataGridOptions;
  chunkSize?: number;
}

/** Loads records by a long list of ids in several requests; one list, in the order of the chunks. */
export function loadByIdsInChunks<T>(load: ChunkedLoad<T>): Observable<T[]> {
  const { ids, dataLoader, defaultOptions = new DataGridOptions(), chunkSize = 50 } = load;
  if (!ids.length) return of([]);
  const requests = chunkArray(ids, chunkSize).map((chunk) =>
    dataLoader(
      modifyDataGridOptions(defaultOptions, withFilter('id', FilterOperator.IN, chunk), withoutPagination),
    ).pipe(take(1)),
  );
  return forkJoin(requests).pipe(map((lists) => lists.flat()));
}

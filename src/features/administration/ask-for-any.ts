import { ErrorHandler, inject } from '@angular/core';
import { type Observable, defer, map, of, startWith, take } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { reportFailure } from '@core/errors/report-failure';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withPagination } from '@core/query/data-grid-modifiers';
import type { PagedResponse } from '@core/query/paged-response';

interface Counted {
  getAllWithMeta: (options: RequestOptions) => Observable<PagedResponse<unknown>>;
}

/**
 * Asks whether a list has any records, without reading them. Nobody sees the question, and nothing waits for it: until
 * the answer comes it's a no, which costs only what depends on it. To be called where `inject` works.
 */
export function askForAny(): (source: Counted, ...modifiers: readonly DataGridModifier[]) => Observable<boolean> {
  const errorHandler = inject(ErrorHandler);
  return (source, ...modifiers) => {
    const options = createDataGridOptions(withPagination(0), ...modifiers);
    return defer(() => source.getAllWithMeta({ ...QUIET_REQUEST, options })).pipe(
      take(1),
      map(({ meta }) => (meta?.item_count ?? 0) > 0),
      reportFailure(errorHandler, of(false)),
      startWith(false),
    );
  };
}

import {
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  exhaustMap,
  map,
  of,
  startWith,
  take,
  takeWhile,
} from 'rxjs';
import type { PagedResponse } from '@core/query/paged-response';

export interface LoadedPages<T> {
  /** Of all pages so far. */
  items: readonly T[];
  /** Counted from 0. */
  lastPage: number;
  hasMore: boolean;
  /** The latest request brought nothing; the next one asks for the same page again. */
  hasFailed: boolean;
}

/**
 * Loads the first page at once and one more whenever asked for it, unless one is on its way. Ends with the last page.
 * A request that fails, or ends without an answer, costs nothing but its page.
 */
export function loadPages<T>(
  requestPage: (page: number) => Observable<PagedResponse<T>>,
  nextPage$: Observable<unknown>,
  reportError: (error: unknown) => void,
): Observable<LoadedPages<T>> {
  return defer(() => {
    let loaded: LoadedPages<T> = { items: [], lastPage: -1, hasMore: true, hasFailed: false };
    const failed = () => ({ ...loaded, hasFailed: true });

    const load = () =>
      defer(() => requestPage(loaded.lastPage + 2)).pipe(
        take(1),
        map(({ data, meta }) => {
          loaded = {
            items: [...loaded.items, ...data],
            lastPage: loaded.lastPage + 1,
            hasMore: meta.current_page < meta.page_count - 1,
            hasFailed: false,
          };
          return loaded;
        }),
        catchError((error: unknown) => {
          reportError(error);
          return of(failed());
        }),
        defaultIfEmpty(failed()),
      );

    return nextPage$.pipe(
      startWith(null),
      exhaustMap(load),
      takeWhile(({ hasMore }) => hasMore, true),
    );
  });
}

import { inject } from '@angular/core';
import { type Observable, defer, forkJoin, isObservable, map, of, shareReplay, tap, throwError } from 'rxjs';
import { loadByIdsInChunks } from '@core/api/load-by-ids-in-chunks';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { byId } from '@core/lib/by-id';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  sortByOrder,
  withPagination,
  withRelations,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { PagedResponse } from '@core/query/paged-response';

/** A record, null for one that the gateway doesn't know, or the answer that is on its way. */
type StoredItem<T> = T | null | Observable<T | null>;

/** Reads records that lie in a tree. Lists name the same few again and again, so they are kept by id. */
export abstract class HierarchyApiService<T extends { id: number }> extends ReadApiService<T> {
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** Part of every request for records. */
  readonly defaultAdditionalQueryModifiers: readonly DataGridModifier[] = [
    sortByOrder,
    withRelations(['hierarchy_full_name']),
  ];

  private readonly storageProvider = inject(StorageProviderService);

  protected get hierarchyStorage() {
    return this.storageProvider.provideStorage<number, StoredItem<T>>(`HIERARCHY(${this.endpoint})`);
  }

  /** Without those that the gateway doesn't know. */
  getByIds$(ids: readonly number[]): Observable<T[]> {
    return defer(() => {
      const stored = new Map(ids.map((id) => [id, this.hierarchyStorage.get(id)]));
      const missing = [...stored].filter(([, item]) => item === undefined).map(([id]) => id);
      const known = [...stored.values()].filter((item) => item !== undefined);
      const items = [...this.load(missing), ...known];
      if (!items.length) return of([]);
      return forkJoin(items.map((item) => (isObservable(item) ? item : of(item)))).pipe(
        map((found) => found.filter((item) => item !== null)),
      );
    });
  }

  override getSingle(id: number): Observable<T> {
    return this.getByIds$([id]).pipe(map(([item]) => item));
  }

  getTopLevelWithMeta$(...modifiers: readonly DataGridModifier[]): Observable<PagedResponse<T>> {
    const options = createDataGridOptions(...modifiers, withoutPagination, ...this.defaultAdditionalQueryModifiers);
    options.onlyColumns = undefined;
    return this.dangerouslyGetAllWithMeta$(options).pipe(
      tap(({ data }) => {
        for (const item of data) this.hierarchyStorage.set(Number(item.id), item);
      }),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
  }

  getTopLevelCount$(...modifiers: readonly DataGridModifier[]): Observable<number> {
    const options = createDataGridOptions(...modifiers, withPagination(0));
    return this.dangerouslyGetAllWithMeta$(options).pipe(map(({ meta }) => meta.item_count));
  }

  /** Whatever the options ask for; the records may be incomplete and are not kept by id. */
  dangerouslyGetAllWithMeta$(requestOptions?: RequestOptions): Observable<PagedResponse<T>> {
    return super.getAllWithMeta(requestOptions);
  }

  override clearCache(): void {
    super.clearCache();
    this.hierarchyStorage.release();
  }

  override getAll(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override getAllWithMeta(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  /** One answer for each id. Whoever asks for one of them in the meantime waits for the same request. */
  private load(ids: readonly number[]): Observable<T | null>[] {
    const items$ = loadByIdsInChunks({
      ids,
      defaultOptions: createDataGridOptions(...this.defaultAdditionalQueryModifiers),
      // Names for records that are shown already: without them their readers decide what to say.
      dataLoader: (options) =>
        this.dangerouslyGetAllWithMeta$({ ...QUIET_REQUEST, options }).pipe(map(({ data }) => data)),
    }).pipe(map(byId), shareReplay({ bufferSize: 1, refCount: true }));
    return ids.map((id) => this.storeWhileLoading(id, items$.pipe(map((items) => items.get(id) ?? null))));
  }

  /** A load that fails or ends without an answer is forgotten, so that the next reader asks again. */
  private storeWhileLoading(id: number, item$: Observable<T | null>): Observable<T | null> {
    const storage = this.hierarchyStorage;
    const settle = (item?: T | null): void => {
      if (storage.get(id) !== pending$) return;
      if (item === undefined) storage.delete(id);
      else storage.set(id, item);
    };
    const pending$ = item$.pipe(tap<T | null>({ next: settle, error: () => settle(), complete: () => settle() }));
    storage.set(id, pending$);
    return pending$;
  }
}

import { type MonoTypeOperatorFunction, type Observable, map, switchMap, take, tap } from 'rxjs';
import type { SerializedEntity } from '@core/entity/base-entity';
import type { PagedResponse } from '@core/query/paged-response';
import { type ApiId } from './base-api.service';
import { ReadApiService } from './read-api.service';
import type { HttpOptions, RequestOptions } from './request-options';

/** What a change needs of a record. */
export interface ChangeableRecord {
  id?: ApiId | null;
  inCreateFormat?: SerializedEntity;
  inUpdateFormat?: SerializedEntity;
}

/** Reads and changes the records of an endpoint. A change that the gateway accepts clears the endpoint's cache. */
export abstract class CrudApiService<T extends ChangeableRecord> extends ReadApiService<T> {
  /** The body key under which `changeOrder` sends the ids. */
  readonly bulkActionsKey?: string;

  /** Override it to clear the caches of related endpoints as well. */
  protected modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => this.clearCache());
  }

  create(record: T, requestOptions?: RequestOptions): Observable<T> {
    return this.change(undefined, requestOptions, (url, http) =>
      this.httpClient.post(url, record.inCreateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  update(record: T, requestOptions?: RequestOptions): Observable<T> {
    return this.change(record.id, requestOptions, (url, http) =>
      this.httpClient.put(url, record.inUpdateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  updatePart(record: T, requestOptions?: RequestOptions): Observable<T> {
    return this.change(record.id, requestOptions, (url, http) =>
      this.httpClient.patch(url, record.inUpdateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  changeOrder(ids: readonly ApiId[], requestOptions?: RequestOptions): Observable<T[]> {
    const { bulkActionsKey } = this;
    if (!bulkActionsKey) throw new Error('bulkActionsKey must be set in order to use bulk actions');
    return this.change(undefined, requestOptions, (url, http) =>
      this.httpClient.patch<PagedResponse>(url, { [bulkActionsKey]: ids }, http),
    ).pipe(this.toArrayOf(this.model));
  }

  delete(record: T, requestOptions?: RequestOptions): Observable<unknown> {
    return this.deleteById(record.id as ApiId, requestOptions);
  }

  deleteById(id: ApiId, requestOptions?: RequestOptions): Observable<unknown> {
    return this.change(id, requestOptions, (url, http) => this.httpClient.delete(url, http));
  }

  protected change<R>(
    id: ApiId | null | undefined,
    requestOptions: RequestOptions | undefined,
    send: (url: string, httpOptions: HttpOptions) => Observable<R>,
  ): Observable<R> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(id).pipe(
      take(1),
      this.createPipelineForMockDuplicatedRequest(),
      switchMap((url) => send(url, httpOptions)),
      this.modificationCallbackPipe(),
    );
  }
}

import { type MonoTypeOperatorFunction, type Observable, type OperatorFunction, map, switchMap, take, tap } from 'rxjs';
import type { SerializedEntity } from '@core/entity/base-entity';
import type { PagedResponse } from '@core/query/paged-response';
import { type ApiId, dataOf } from './base-api.service';
import { ReadApiService } from './read-api.service';
import type { HttpOptions, RequestOptions } from './request-options';

/** What a change needs of a record. */
export interface ChangeableRecord {
  id?: ApiId | null;
  inCreateFormat?: SerializedEntity;
  inUpdateFormat?: SerializedEntity;
}

type Change = 'create' | 'updatePart' | 'delete';

/** Deletions that aren't answered with a list are answered with anything. */
type ChangeAnswer<T, Kind extends Change, Listed extends Change> = [Kind] extends [Listed]
  ? T[]
  : Kind extends 'delete'
    ? unknown
    : T;

/**
 * Reads and changes the records of an endpoint. A change that the gateway accepts clears the endpoint's cache.
 *
 * Some endpoints answer some changes with every record that they have touched, as {`data`: […]}. Their service names those
 * changes as `Listed` and in `changesAnsweredWithList`.
 */
export abstract class CrudApiService<
  T extends ChangeableRecord,
  Listed extends Change = never,
> extends ReadApiService<T> {
  /** The body key under which `changeOrder` sends the ids. */
  readonly bulkActionsKey?: string;
  readonly changesAnsweredWithList: readonly Listed[] = [];

  /** They show the same records in another way: a change clears their caches as well. */
  protected readonly relatedEndpoints: readonly string[] = [];

  protected modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      this.clearCache();
      for (const endpoint of this.relatedEndpoints) this.apiCache.clearEndpoint(endpoint);
    });
  }

  create(record: T, requestOptions?: RequestOptions): Observable<ChangeAnswer<T, 'create', Listed>> {
    return this.change(undefined, requestOptions, (url, http) =>
      this.httpClient.post(url, record.inCreateFormat, http),
    ).pipe(this.readAnswerTo('create'));
  }

  update(record: T, requestOptions?: RequestOptions): Observable<T> {
    return this.change(record.id, requestOptions, (url, http) =>
      this.httpClient.put(url, record.inUpdateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  updatePart(record: T, requestOptions?: RequestOptions): Observable<ChangeAnswer<T, 'updatePart', Listed>> {
    return this.change(record.id, requestOptions, (url, http) =>
      this.httpClient.patch(url, record.inUpdateFormat, http),
    ).pipe(this.readAnswerTo('updatePart'));
  }

  changeOrder(ids: readonly ApiId[], requestOptions?: RequestOptions): Observable<T[]> {
    const { bulkActionsKey } = this;
    if (!bulkActionsKey) throw new Error('bulkActionsKey must be set in order to use bulk actions');
    return this.change(undefined, requestOptions, (url, http) =>
      this.httpClient.patch<PagedResponse>(url, { [bulkActionsKey]: ids }, http),
    ).pipe(this.toArrayOf(this.model));
  }

  delete(record: T, requestOptions?: RequestOptions): Observable<ChangeAnswer<T, 'delete', Listed>> {
    return this.deleteById(record.id as ApiId, requestOptions).pipe(this.readAnswerTo('delete'));
  }

  deleteById(id: ApiId, requestOptions?: RequestOptions): Observable<unknown> {
    return this.change(id, requestOptions, (url, http) => this.httpClient.delete(url, http));
  }

  private readAnswerTo<Kind extends Change>(kind: Kind): OperatorFunction<unknown, ChangeAnswer<T, Kind, Listed>> {
    const isListed = (this.changesAnsweredWithList as readonly Change[]).includes(kind);
    const read = (answer: unknown): unknown => {
      if (isListed) return dataOf(answer as PagedResponse | null).map((item) => this.initializeModel(item));
      return kind === 'delete' ? answer : this.initializeModel(answer);
    };
    return map((answer) => read(answer) as ChangeAnswer<T, Kind, Listed>);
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

import { inject } from '@angular/core';
import {
  type MonoTypeOperatorFunction,
  type Observable,
  type OperatorFunction,
  identity,
  map,
  of,
  repeat,
  switchMap,
  take,
} from 'rxjs';
import type { EntityClass } from '@core/lib/nested-factory';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { API_SERVICES_CONFIGURATION } from './api-services-configuration';
import { type ApiId, BaseApiService, toRecords } from './base-api.service';
import {
  type CoercedRequestOptions,
  type RequestOptions,
  applyValuePolicies,
  coerceRequestOptions,
} from './request-options';

/**
 * Reads the records of an endpoint: one, a list, or a page of it. A read stays open after its answer and follows the
 * club's address, so take the first value; it ends when its request ends without one, which is a failure.
 */
export abstract class ReadApiService<T extends object> extends BaseApiService {
  abstract readonly model: EntityClass<T>;
  /** Relations that the record class itself doesn't declare, by name. */
  readonly additionalLazyRelations?: Readonly<Record<string, EntityClass>>;

  private readonly configuration = inject(API_SERVICES_CONFIGURATION, { optional: true });

  getSingle(id: ApiId, requestOptions?: RequestOptions): Observable<T> {
    return this.read(id, requestOptions, (options) => map((answer) => this.initializeModel(answer, options)));
  }

  getAll(requestOptions?: RequestOptions): Observable<T[]> {
    return this.read(undefined, requestOptions, (options) => toRecords((item) => this.initializeModel(item, options)));
  }

  getAllWithMeta(requestOptions?: RequestOptions): Observable<PagedResponse<T>> {
    return this.read(undefined, requestOptions, (options) =>
      switchMap((answer: PagedResponse | null) =>
        of(answer).pipe(
          toRecords((item) => this.initializeModel(item, options)),
          map((data) => ({ meta: answer?.meta ?? emptyPagedResponse.meta, data })),
        ),
      ),
    );
  }

  /** Before the element that shows a list is there to ask for it: it finds the answer in the cache, or asks by itself. */
  askAhead(requestOptions: RequestOptions): void {
    const { httpOptions, configuration } = this.coerceRequestOptions(requestOptions);
    this.buildUrl()
      .pipe(
        take(1),
        switchMap((url) => this.get<PagedResponse | null>(url, httpOptions, configuration.cacheExpiration)),
      )
      .subscribe({ error: () => undefined });
  }

  coerceRequestOptions(requestOptions?: RequestOptions): CoercedRequestOptions {
    return coerceRequestOptions(requestOptions);
  }

  initializeModel(data: unknown, options?: DataGridOptions): T {
    const record = new this.model(data);
    for (const name of options?.withRelations ?? []) {
      const relation = this.additionalLazyRelations?.[name];
      const value = (data as Record<string, unknown> | null)?.[name];
      if (relation) (record as Record<string, unknown>)[name] = value ? new relation(value) : value;
    }
    return record;
  }

  createPipelineForMockDuplicatedRequest<V>(): MonoTypeOperatorFunction<V> {
    return this.configuration?.isMockRequestsDuplicatingEnabled ? repeat({ count: 2, delay: 100 }) : identity;
  }

  private read<A, R>(
    id: ApiId | undefined,
    requestOptions: RequestOptions | undefined,
    parse: (options?: DataGridOptions) => OperatorFunction<A, R>,
  ): Observable<R> {
    const { httpOptions, configuration } = this.coerceRequestOptions(requestOptions);
    const { options, cacheExpiration, clearCacheBeforeRequest, valuePolicies } = configuration;
    return this.buildUrl(id).pipe(
      switchMapToEnd((url) => this.get<A>(url, httpOptions, cacheExpiration, clearCacheBeforeRequest)),
      parse(options),
      applyValuePolicies(valuePolicies),
    );
  }
}

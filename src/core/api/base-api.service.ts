import { HttpClient } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, type OperatorFunction, filter, map, pipe } from 'rxjs';
import { mapInSlices } from '@core/lib/map-in-slices';
import type { EntityClass } from '@core/lib/nested-factory';
import type { PagedResponse } from '@core/query/paged-response';
import { ApiCacheService, apiCacheKey } from './api-cache.service';
import { API_ENVIRONMENT, type ApiAddresses } from './api-environment.token';
import type { HttpOptions } from './request-options';

export type ApiId = number | string;

/** Base of the API services: one service an endpoint. Provide them in a module's scope, never in the root. */
export abstract class BaseApiService {
  /** The path below the API address, such as "management/members". */
  abstract readonly endpoint: string;
  /** Whether every read goes through the cache. */
  readonly cacheEnabled: boolean = false;
  /** Milliseconds for which answers are kept when a call names none. */
  readonly cacheExpiration: number = 60_000;

  protected readonly httpClient = inject(HttpClient);
  protected readonly apiEnvironment$ = inject(API_ENVIRONMENT);
  protected readonly apiCache = inject(ApiCacheService);

  /** Speaks again whenever another club or member is selected. */
  buildUrl(id?: ApiId | null): Observable<string> {
    return this.buildAddress('apiUrl', id !== undefined && id !== null, id);
  }

  buildServerUrl(id?: ApiId | null): Observable<string> {
    return this.buildAddress('serverUrl', !!id, id);
  }

  get<T = unknown>(url: string, httpOptions?: HttpOptions, expiration = 0, clear = false): Observable<T> {
    if (clear) this.clearCache();
    const answer$ = this.httpClient.get<T>(url, httpOptions);
    if (!this.cacheEnabled && expiration <= 0) return answer$;
    const key = apiCacheKey(this.endpoint, url, httpOptions);
    return this.apiCache.getOrStoreObservable(key, answer$, expiration || this.cacheExpiration);
  }

  clearCache(): void {
    this.apiCache.clearEndpoint(this.endpoint);
  }

  pruneCache(): void {
    this.apiCache.pruneEndpoint(this.endpoint);
  }

  toArrayOf<T>(recordClass: EntityClass<T>): OperatorFunction<Partial<PagedResponse> | null, T[]> {
    return toRecords((item) => new recordClass(item));
  }

  private buildAddress(key: keyof ApiAddresses, hasId: boolean, id?: ApiId | null): Observable<string> {
    return this.apiEnvironment$.pipe(
      filter((environment) => !!environment?.apiUrl),
      map((environment) => `${environment?.[key]}/${this.endpoint}${hasId ? `/${id}` : ''}`),
    );
  }
}

/** Reads the records of a list answer. */
export function toRecords<T>(read: (item: unknown) => T): OperatorFunction<Partial<PagedResponse> | null, T[]> {
  return pipe(map(dataOf), mapInSlices(read));
}

/** The items of a list answer; an empty list when it has none. */
export function dataOf(answer: Partial<PagedResponse> | null | undefined): unknown[] {
  return Array.isArray(answer?.data) ? answer.data : [];
}

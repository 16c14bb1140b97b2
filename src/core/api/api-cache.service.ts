import { DestroyRef, Injectable, inject } from '@angular/core';
import { type Observable, defer, tap } from 'rxjs';
import { ExpiringMap } from '@core/lib/expiring-map';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { stableJson } from '@core/lib/stable-json';
import type { HttpOptions } from './request-options';
import { StorageProviderService } from './storage-provider.service';

export interface ApiCacheKey {
  endpoint: string;
  key: string;
}

/** Equal requests have equal keys. The login is not part of them: every switch of it starts the app anew. */
export function apiCacheKey(endpoint: string, url: string, httpOptions?: HttpOptions): ApiCacheKey {
  return { endpoint, key: stableJson({ endpoint, url, options: httpOptions }) };
}

type EndpointStorage = ExpiringMap<string, Observable<unknown>>;

export interface SharedAnswer<T> {
  storage: EndpointStorage;
  key: string;
  observable$: Observable<T>;
  /** Milliseconds; by default those of the storage. */
  expiration?: number;
}

/** Keeps shared answers by endpoint. */
@Injectable({ providedIn: 'root' })
export class ApiCacheService {
  private readonly destroyRef = inject(DestroyRef);
  private readonly endpoints = inject(StorageProviderService).provideStorage<string, EndpointStorage>(
    'apiCache',
    Number.POSITIVE_INFINITY,
    Number.POSITIVE_INFINITY,
  );

  getOrStoreObservable<T>(
    { endpoint, key }: ApiCacheKey,
    observable$: Observable<T>,
    expiration = 600_000,
  ): Observable<T> {
    const storage = this.endpoints.get(endpoint) ?? new ExpiringMap();
    this.endpoints.set(endpoint, storage);
    const known = storage.get(key) as Observable<T> | undefined;
    return known ?? this.storeSharedAnswer({ storage, key, observable$, expiration });
  }

  /**
   * One run for all readers, which outlives the screen that asked first. An answer that fails or never comes is forgotten,
   * so that the next reader asks again.
   */
  storeSharedAnswer<T>({ storage, key, observable$, expiration }: SharedAnswer<T>): Observable<T> {
    const forget = (): void => {
      if (storage.get(key) === shared$) storage.delete(key);
    };
    const shared$: Observable<T> = defer(() => {
      let hasAnswer = false;
      return observable$.pipe(
        tap({ next: () => (hasAnswer = true), error: forget, complete: () => hasAnswer || forget() }),
      );
    }).pipe(shareUntilDestroyed({ destroyRef: this.destroyRef }));
    storage.set(key, shared$, expiration);
    return shared$;
  }

  clearEndpoint(endpoint: string): void {
    this.endpoints.delete(endpoint);
  }

  pruneEndpoint(endpoint: string): void {
    this.endpoints.get(endpoint)?.prune();
  }

  releaseStorageItem(endpoint: string, key: string): void {
    this.endpoints.get(endpoint)?.delete(key);
  }

  releaseStorage(endpoint: string): void {
    this.endpoints.get(endpoint)?.release();
  }
}

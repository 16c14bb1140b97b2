import { Injectable, type OnDestroy } from '@angular/core';
import { ExpiringMap } from '@core/lib/expiring-map';

/** Hands out expiring maps by name; whoever asks for the same name shares the map. */
@Injectable({ providedIn: 'root' })
export class StorageProviderService implements OnDestroy {
  private readonly storages = new Map<string, ExpiringMap<unknown, unknown>>();

  /** A map that exists keeps its size and lifetime. */
  provideStorage<K, V>(name: string, maxsize = 10, ttl = 900_000): ExpiringMap<K, V> {
    const storage = this.storages.get(name) ?? new ExpiringMap<unknown, unknown>(maxsize, ttl);
    this.storages.set(name, storage);
    return storage as ExpiringMap<K, V>;
  }

  releaseStorage(name: string): void {
    this.storages.get(name)?.release();
  }

  pruneAll(): void {
    for (const storage of this.storages.values()) storage.prune();
  }

  clearAll(): void {
    for (const storage of this.storages.values()) storage.release();
  }

  ngOnDestroy(): void {
    this.storages.clear();
  }
}

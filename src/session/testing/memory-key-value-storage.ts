import { type Observable, defer } from 'rxjs';
import type { KeyValueStorageService } from '@core/platform/key-value-storage.service';

/** Preferences for tests, answering like a phone: later, and one call after another. */
export class MemoryKeyValueStorage implements KeyValueStorageService {
  constructor(readonly entries = new Map<string, string>()) {}

  get$(key: string): Observable<string | null> {
    return defer(async () => this.entries.get(key) ?? null);
  }

  set$(key: string, value: string): Observable<void> {
    return defer(async () => void this.entries.set(key, value));
  }

  remove$(key: string): Observable<void> {
    return defer(async () => void this.entries.delete(key));
  }

  getKeys$(): Observable<string[]> {
    return defer(async () => [...this.entries.keys()]);
  }

  removeAll$(): Observable<void> {
    return defer(async () => this.entries.clear());
  }

  getAll$(): Observable<{ key: string; value: string | null }[]> {
    return defer(async () => [...this.entries].map(([key, value]) => ({ key, value })));
  }
}

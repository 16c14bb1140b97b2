import { Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';
import { type Observable, defer, forkJoin, map, of, switchMap } from 'rxjs';
import type { KeyValueStorageService } from '@core/platform/key-value-storage.service';

/** The phone's preferences; in a browser its local storage. */
@Injectable({ providedIn: 'root' })
export class PreferencesKeyValueStorageService implements KeyValueStorageService {
  get$(key: string): Observable<string | null> {
    return defer(() => Preferences.get({ key })).pipe(map(({ value }) => value));
  }

  set$(key: string, value: string): Observable<void> {
    return defer(() => Preferences.set({ key, value }));
  }

  remove$(key: string): Observable<void> {
    return defer(() => Preferences.remove({ key }));
  }

  getKeys$(): Observable<string[]> {
    return defer(() => Preferences.keys()).pipe(map(({ keys }) => keys));
  }

  removeAll$(): Observable<void> {
    return defer(() => Preferences.clear());
  }

  getAll$(): Observable<{ key: string; value: string | null }[]> {
    return this.getKeys$().pipe(
      switchMap((keys) =>
        keys.length ? forkJoin(keys.map((key) => this.get$(key).pipe(map((value) => ({ key, value }))))) : of([]),
      ),
    );
  }
}

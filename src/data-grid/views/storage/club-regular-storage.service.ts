import { Injectable, inject } from '@angular/core';
import { type Observable, defer, map, of, switchMap, take } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { removePreferences } from '@core/platform/remove-preferences';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { ownPreferenceKey } from '@session/selection/in-club-preference-key';
import type { RegularStorageConnection, RegularStorageOptions, RegularStorageService } from './regular-storage.service';

/** Keeps records among the phone's preferences, apart for each login. */
@Injectable({ providedIn: 'root' })
export class ClubRegularStorageService implements RegularStorageService {
  private readonly preferences = inject(KeyValueStorageService);
  private readonly clubManager = inject(ClubManagerService);

  createStorageConnection({ storageName, migrateFn }: RegularStorageOptions): Observable<RegularStorageConnection> {
    return defer(() => {
      migrateFn();
      return of(this.connect(storageName));
    });
  }

  private connect(storageName: string): RegularStorageConnection {
    const withPrefix = <T>(act: (prefix: string) => Observable<T>): Observable<T> =>
      this.clubManager.selectedUserInClub$.pipe(
        take(1),
        switchMap((login) => act(ownPreferenceKey(storageName, login?.id ?? {}))),
      );
    const withKey = <T>(keys: readonly unknown[], act: (key: string) => Observable<T>): Observable<T> =>
      withPrefix((prefix) => act(prefix + JSON.stringify(keys)));
    return {
      read: (keys) =>
        withKey(keys, (key) => this.preferences.get$(key)).pipe(map((text) => (text ? JSON.parse(text) : null))),
      store: (keys, record) => withKey(keys, (key) => this.preferences.set$(key, JSON.stringify(record))),
      delete: (keys) => withKey(keys, (key) => this.preferences.remove$(key)),
      deleteAll: () => withPrefix((prefix) => removePreferences(this.preferences, (key) => key.startsWith(prefix))),
    };
  }
}

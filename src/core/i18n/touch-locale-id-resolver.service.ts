import { Injectable, inject } from '@angular/core';
import { Device } from '@capacitor/device';
import { type Observable, catchError, defer, map, of, switchMap, throwError } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { LanguageId, isLanguageId } from './language-id';

const PREFERENCE_KEY = 'IonI18nService::UserPreferredLanguageId';

/** Finds the language to start in: the one the user chose, else that of the device, else English. */
@Injectable({ providedIn: 'root' })
export class TouchLocaleIdResolverService {
  private readonly preferences = inject(KeyValueStorageService);

  getLanguageId(): Observable<LanguageId> {
    return this.getUserPreferredLanguageId().pipe(
      catchError(() => this.getDeviceLanguageId()),
      catchError(() => of(this.getFallbackLanguageId())),
    );
  }

  /** Fails without a valid choice; an invalid one is forgotten. */
  getUserPreferredLanguageId(): Observable<LanguageId> {
    return this.preferences.get$(PREFERENCE_KEY).pipe(
      switchMap((stored) => {
        if (isLanguageId(stored)) return of(stored);
        const failure$ = throwError(() => new Error('User preferred language is not LanguageId.'));
        return stored === null ? failure$ : this.preferences.remove$(PREFERENCE_KEY).pipe(switchMap(() => failure$));
      }),
    );
  }

  getDeviceLanguageId(): Observable<LanguageId> {
    return defer(() => Device.getLanguageCode()).pipe(
      map(({ value }) => {
        if (!isLanguageId(value)) throw new Error('Device language id is not LanguageId');
        return value;
      }),
    );
  }

  getFallbackLanguageId(): LanguageId {
    return LanguageId.english;
  }

  /** Takes effect on the next start; null returns to the device's language. */
  storeLanguageId(id: LanguageId | null): Observable<void> {
    return id ? this.preferences.set$(PREFERENCE_KEY, id) : this.preferences.remove$(PREFERENCE_KEY);
  }
}

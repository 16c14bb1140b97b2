import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, of } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { removePreferences } from '@core/platform/remove-preferences';
import type { UserInClubId } from '@session/records/user-in-club-id';
import { isPreferenceOfLogin } from '@session/selection/in-club-preference-key';

/** What the phone keeps for one login: words that were not sent, filters. */
@Injectable({ providedIn: 'root' })
export class OwnPreferencesService {
  private readonly preferences = inject(KeyValueStorageService);

  /** For whoever logs out. A login that the gateway has ended finds its words again. Never fails. */
  forget(login: UserInClubId): Observable<void> {
    return removePreferences(this.preferences, (key) => isPreferenceOfLogin(key, login)).pipe(
      catchError(() => of(undefined)),
    );
  }
}

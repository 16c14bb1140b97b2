import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { SecureStorageService } from '@core/platform/secure-storage.service';

const STORAGE_NAME = 'ClubManager::AuthTokensSecureStorageService';

/** The token texts of the stored logins, by the keys that the logins name. */
@Injectable({ providedIn: 'root' })
export class AuthTokensSecureStorageService {
  private readonly secureStorage = inject(SecureStorageService);

  get$(key: string): Observable<string | null> {
    return this.secureStorage.get$(fullKey(key));
  }

  set$(key: string, token: string): Observable<void> {
    return this.secureStorage.set$(fullKey(key), token);
  }

  remove$(key: string): Observable<void> {
    return this.secureStorage.remove$(fullKey(key));
  }

  getKeys$(): Observable<string[]> {
    const prefix = fullKey('');
    return this.secureStorage
      .getKeys$()
      .pipe(map((keys) => keys.filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length))));
  }
}

function fullKey(key: string): string {
  return `${STORAGE_NAME}::${key}`;
}

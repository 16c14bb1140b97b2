import { Injectable } from '@angular/core';
import { KeychainAccess, SecureStorage } from '@aparajita/capacitor-secure-storage';
import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { type Observable, defer } from 'rxjs';
import type { SecureStorageService } from '@core/platform/secure-storage.service';

const BROWSER_PREFIX = 'qor.local.secure.storage';

/** The phone's key store. A browser has none: there the entries lie in its local storage, apart from the preferences. */
@Injectable({ providedIn: 'root' })
export class NativeSecureStorageService implements SecureStorageService {
  private setup?: Promise<void>;

  /** The setup begins with the app, which soon opens a login: on a phone it takes four calls. */
  constructor() {
    this.setUpOnce().catch(() => undefined);
  }

  get$(key: string): Observable<string | null> {
    return this.afterSetup(async () => unquote(await SecureStorage.getItem(key)));
  }

  set$(key: string, secret: string): Observable<void> {
    return this.afterSetup(() => SecureStorage.setItem(key, secret));
  }

  remove$(key: string): Observable<void> {
    return this.afterSetup(() => SecureStorage.removeItem(key));
  }

  getKeys$(): Observable<string[]> {
    return this.afterSetup(() => SecureStorage.keys());
  }

  private afterSetup<T>(call: () => Promise<T>): Observable<T> {
    return defer(async () => {
      await this.setUpOnce();
      return call();
    });
  }

  /** A phone that has just been switched on may refuse at first: who comes next tries again. */
  private setUpOnce(): Promise<void> {
    this.setup ??= setUpStorage().catch((error: unknown) => {
      this.setup = undefined;
      throw error;
    });
    return this.setup;
  }
}

/** One call after the other: until the plugin's code is there, calls made together would each set up a storage of their own. */
async function setUpStorage(): Promise<void> {
  const owner = Capacitor.isNativePlatform() ? (await App.getInfo()).id : BROWSER_PREFIX;
  await SecureStorage.setKeyPrefix(`${owner}::`);
  await SecureStorage.setSynchronize(false);
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly);
}

/** Earlier versions of the app stored texts as JSON. */
function unquote(text: string | null): string | null {
  return text?.startsWith('"') ? (JSON.parse(text) as string) : text;
}

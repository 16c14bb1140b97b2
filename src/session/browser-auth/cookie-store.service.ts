import { Injectable, inject } from '@angular/core';
import { CookieService } from 'ngx-cookie-service';

/** The same for every cookie: one that is put differently could not be removed. */
const OPTIONS = { path: '/', secure: true, sameSite: 'Lax' } as const;

/** Cookies of this site alone, sent over secure connections only. */
@Injectable({ providedIn: 'root' })
export class CookieStoreService {
  private readonly cookies = inject(CookieService);

  get(name: string): string | null {
    return this.cookies.get(name) || null;
  }

  /** Without an end the cookie goes with the browser's session. */
  put(name: string, value: string, expires?: Date): void {
    this.cookies.set(name, value, { ...OPTIONS, expires });
  }

  remove(name: string): void {
    this.cookies.delete(name, OPTIONS);
  }
}

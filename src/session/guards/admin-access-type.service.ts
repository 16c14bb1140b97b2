import { Injectable, InjectionToken, inject } from '@angular/core';
import { CookieService } from 'ngx-cookie-service';
import { BehaviorSubject, type Observable, map, shareReplay, switchMap } from 'rxjs';
import { AuthService } from '@session/auth.service';

/** Whether an administrator is held by the member checks ("full") or walks past them. */
export type AdminAccessType = 'default' | 'full';

export interface AdminBarConfiguration {
  /** The cookie that keeps the choice. */
  accessTypeStorageKey: string;
}

export const ADMIN_BAR_CONFIGURATION = new InjectionToken<AdminBarConfiguration>('ADMIN_BAR_CONFIGURATION');

/** For builds that let administrators choose; this app provides neither the service nor its configuration. */
@Injectable()
export class AdminAccessTypeService {
  private readonly cookies = inject(CookieService);
  private readonly auth = inject(AuthService);
  private readonly cookieName = inject(ADMIN_BAR_CONFIGURATION).accessTypeStorageKey;
  private readonly chosen$ = new BehaviorSubject<AdminAccessType>(this.readCookie());

  readonly accessType$: Observable<AdminAccessType> = this.auth.readyCurrentSession$.pipe(
    switchMap((session) => this.chosen$.pipe(map((chosen) => (session?.user?.is_admin ? chosen : 'default')))),
    shareReplay(1),
  );

  changeAccessType(type: AdminAccessType): void {
    this.cookies.set(this.cookieName, type);
    this.chosen$.next(type);
  }

  private readCookie(): AdminAccessType {
    return this.cookies.get(this.cookieName) === 'full' ? 'full' : 'default';
  }
}

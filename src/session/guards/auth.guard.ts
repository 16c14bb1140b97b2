import { Injectable, inject } from '@angular/core';
import { type ActivatedRouteSnapshot, Router, type RouterStateSnapshot } from '@angular/router';
import { type Observable, map, of, switchMap, take } from 'rxjs';
import { safeReturnUrl } from '@core/lib/safe-return-url';
import type { SequentialGuard } from '@core/pages/route-guards-runner.service';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';

/** Lets signed-in users pass. Guards that ask for more derive from it and run it first. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements SequentialGuard {
  protected readonly router = inject(Router);
  protected readonly auth = inject(AuthService);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean> {
    return this.runGuard(route, state);
  }

  canActivateChild(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean> {
    return this.runGuard(route, state);
  }

  runGuard(_route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean> {
    return this.auth.isInitialized$.pipe(
      take(1),
      switchMap(() => this.auth.isUserLoggedIn()),
      take(1),
      switchMap((isLoggedIn) => (isLoggedIn ? this.checkSession(state) : this.logOut(state))),
    );
  }

  /** A session that could not be loaded says nothing about the login: it is asked for once more, and the login stays. */
  private checkSession(state: RouterStateSnapshot): Observable<boolean> {
    return this.auth.currentSession$.pipe(
      take(1),
      switchMap((session) => (session?.club ? of(session) : this.auth.checkCurrentSession().pipe(take(1)))),
      switchMap((session) => (isSignedOut(session) ? this.logOut(state) : of(!!session?.user))),
    );
  }

  /** In the app the logout starts everything anew, and the step after it never runs. */
  private logOut({ url }: RouterStateSnapshot): Observable<boolean> {
    return this.auth.logout().pipe(
      take(1),
      map(() => {
        void this.router.navigate(['/login'], { replaceUrl: true, queryParams: { returnUrl: safeReturnUrl(url) } });
        return false;
      }),
    );
  }
}

/** The gateway has answered, and knows no user of these tokens. */
function isSignedOut(session: CurrentSession | null): boolean {
  return !!session?.club && !session.user;
}

import { Injectable, inject } from '@angular/core';
import type { ActivatedRouteSnapshot, GuardResult, RouterStateSnapshot } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { AuthGuard } from '@session/guards/auth.guard';
import { MemberGuard } from './member-guard';

/** The choice of a member opens only while nobody acts. */
@Injectable()
export class NotActiveMemberGuard extends MemberGuard {
  private readonly authGuard = inject(AuthGuard);

  protected check(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<GuardResult> {
    return this.authGuard
      .runGuard(route, state)
      .pipe(
        map((isSignedIn) =>
          isSignedIn && this.auth.currentSession$.value?.active_member ? this.sendHome() : isSignedIn,
        ),
      );
  }
}

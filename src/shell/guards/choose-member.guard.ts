import { Injectable, inject } from '@angular/core';
import type { ActivatedRouteSnapshot, GuardResult, RouterStateSnapshot } from '@angular/router';
import { type Observable, map, of, switchMap } from 'rxjs';
import { AuthGuard } from '@session/guards/auth.guard';
import { MemberGuard } from './member-guard';

/** A member has to act. Who may act for one member only isn't asked. */
@Injectable()
export class ChooseMemberGuard extends MemberGuard {
  private readonly authGuard = inject(AuthGuard);

  protected check(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<GuardResult> {
    return this.authGuard.runGuard(route, state).pipe(
      switchMap((isSignedIn) => {
        const { active_member, members } = this.auth.currentSession$.value ?? {};
        if (!isSignedIn || active_member) return of(isSignedIn);
        // The app starts anew with the member, so the navigation ends there.
        if (members?.length === 1) return this.auth.selectMember(members[0].id).pipe(map(() => true));
        return of(this.sendTo('guardChooseMember'));
      }),
    );
  }
}

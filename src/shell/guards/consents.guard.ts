import { Injectable } from '@angular/core';
import type { GuardResult } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { isPassedByAdmin } from '@session/guards/is-passed-by-admin';
import { areConsentsPending, isDataCheckPending } from '@session/session-checks';
import { MemberGuard } from './member-guard';

/** Open consents have to be answered. */
@Injectable()
export class ConsentsGuard extends MemberGuard {
  private readonly isPassedByAdmin$ = isPassedByAdmin();

  protected check(): Observable<GuardResult> {
    return this.isPassedByAdmin$.pipe(
      map((isPassed) => {
        const session = this.auth.currentSession$.value;
        if (isPassed || !areConsentsPending(session)) return true;
        return this.sendTo(isDataCheckPending(session) ? 'guardMemberDataCheck' : 'guardMemberConsents');
      }),
    );
  }
}

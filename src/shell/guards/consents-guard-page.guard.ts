import { Injectable } from '@angular/core';
import type { GuardResult } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { isPassedByAdmin } from '@session/guards/is-passed-by-admin';
import { isActingAsAdmin, isDataCheckPending } from '@session/session-checks';
import { MemberGuard } from './member-guard';

/** The consents open only while some are to be answered; without a count they may be. */
@Injectable()
export class ConsentsGuardPageGuard extends MemberGuard {
  private readonly isPassedByAdmin$ = isPassedByAdmin();

  protected check(): Observable<GuardResult> {
    return this.isPassedByAdmin$.pipe(
      map((isPassed) => {
        const session = this.auth.currentSession$.value;
        if (isPassed || session?.unconfirmed_consents_count === 0 || isActingAsAdmin(session)) return this.sendHome();
        return isDataCheckPending(session) ? this.sendTo('guardMemberDataCheck') : true;
      }),
    );
  }
}

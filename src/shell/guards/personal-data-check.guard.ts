import { Injectable } from '@angular/core';
import type { GuardResult } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { isPassedByAdmin } from '@session/guards/is-passed-by-admin';
import { isDataCheckRequired } from '@session/session-checks';
import { MemberGuard } from './member-guard';

/** A required look at the personal data has to be taken. */
@Injectable()
export class PersonalDataCheckGuard extends MemberGuard {
  private readonly isPassedByAdmin$ = isPassedByAdmin();

  protected check(): Observable<GuardResult> {
    return this.isPassedByAdmin$.pipe(
      map((isPassed) =>
        !isPassed && isDataCheckRequired(this.auth.currentSession$.value) ? this.sendTo('guardMemberDataCheck') : true,
      ),
    );
  }
}

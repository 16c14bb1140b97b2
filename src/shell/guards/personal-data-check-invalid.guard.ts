import { Injectable } from '@angular/core';
import type { GuardResult } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { isPassedByAdmin } from '@session/guards/is-passed-by-admin';
import { isDataCheckRequired } from '@session/session-checks';
import { MemberGuard } from './member-guard';

/** The data check opens only while one is required. */
@Injectable()
export class PersonalDataCheckInvalidGuard extends MemberGuard {
  private readonly isPassedByAdmin$ = isPassedByAdmin();

  protected check(): Observable<GuardResult> {
    return this.isPassedByAdmin$.pipe(
      map((isPassed) => (!isPassed && isDataCheckRequired(this.auth.currentSession$.value)) || this.sendHome()),
    );
  }
}

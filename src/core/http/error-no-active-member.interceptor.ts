import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, ignoreElements, tap } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { LostMemberService } from './lost-member.service';
import { SharedStatusCodeErrorInterceptor } from './shared-status-code-error.interceptor';

/** The member is gone, the login isn't: lets the user choose another one. */
@Injectable({ providedIn: 'root' })
export class ErrorNoActiveMemberInterceptor extends SharedStatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNoActiveMemberInterceptor';
  readonly httpStatusCode = 403;
  override readonly errorType = 'NoActiveMember';
  private readonly lostMember = inject(LostMemberService);

  handleError(error: HttpErrorResponse): Observable<never> {
    this.showFailure(gatewayErrorOf(error).message);
    return this.lostMember.release().pipe(
      tap(() => this.navigation.open('/')),
      ignoreElements(),
    );
  }
}

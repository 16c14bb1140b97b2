import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, ignoreInterceptorsHeaders } from '@core/api/request-options';
import type {
  ConsumableInvitation,
  ConsumableInvitationValidation,
  InvitationId,
} from '../records/consumable-invitation';
import { UnlockedMemberInvitation } from '../records/unlocked-member-invitation';

const NOT_FOUND = 'X-Skip-ErrorNotFoundInterceptor';
/** Refused fields and passwords, and an invitation used meanwhile, are told by the page itself. */
const REFUSALS = [
  NOT_FOUND,
  'X-Skip-ErrorConflictInterceptor',
  'X-Skip-ErrorUnprocessableEntityInterceptor',
  'X-Skip-ErrorInvalidCredentialsInterceptor',
];

/** Provided by the invitation's page, whose requests go to the club that invites. */
@Injectable()
export class UnlockedMemberInvitationsApiService extends BaseApiService {
  readonly endpoint = 'auth/unlocked-member-invitations';

  createUnlockedInvitation(
    invitationId: InvitationId,
    request?: RequestConfiguration,
  ): Observable<UnlockedMemberInvitation> {
    return this.send('POST', invitationId.inCreateFormat, undefined, request).pipe(
      map((answer) => new UnlockedMemberInvitation(answer)),
    );
  }

  /** Asks the club for a new invitation in place of an expired one. */
  renewExpiredInvitation(invitationId: InvitationId): Observable<unknown> {
    return this.send('PUT', invitationId.inUpdateFormat);
  }

  /** True when the address needs a new account, false when it has one. */
  verifyInvitationCanBeConsumed(id: number, validation: ConsumableInvitationValidation): Observable<unknown> {
    return this.send('PATCH', validation.inUpdateFormat, id).pipe(
      map((answer) => (answer as { new_account?: unknown } | null)?.new_account),
    );
  }

  consumeInvitation(id: number, invitation: ConsumableInvitation, request?: RequestConfiguration): Observable<unknown> {
    return this.send('PUT', invitation.inUpdateFormat, id, request);
  }

  private send(
    method: string,
    body: unknown,
    id?: number,
    { ignoreInterceptors = [] }: RequestConfiguration = {},
  ): Observable<unknown> {
    const headers = ignoreInterceptorsHeaders([...(id ? REFUSALS : [NOT_FOUND]), ...ignoreInterceptors]);
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.request(method, url, { body, headers })),
    );
  }
}

import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { MemberInvitation } from '../records/member-invitation';

@Injectable()
export class ManagementMemberInvitationsApiService extends ReadApiService<MemberInvitation> {
  readonly endpoint = 'management/member-invitations';
  readonly model = MemberInvitation;

  createMemberInvitation(invitation: MemberInvitation, requestOptions?: RequestOptions): Observable<MemberInvitation> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, invitation.inCreateFormat, httpOptions)),
      map((answer) => new MemberInvitation(answer)),
    );
  }
}

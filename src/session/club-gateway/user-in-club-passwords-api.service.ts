import { Injectable, inject } from '@angular/core';
import { type Observable, throwIfEmpty } from 'rxjs';
import { clubIdentifiersOf } from '@session/records/club-reference';
import type { UsedClub } from '@session/records/used-club';
import { ClubGatewayClientService } from './club-gateway-client.service';

@Injectable({ providedIn: 'root' })
export class UserInClubPasswordsApiService {
  private readonly gateway = inject(ClubGatewayClientService);

  /** Asks the club to mail a link. Refused with 423 when one was sent a moment ago. */
  requestResetPasswordLink(usedClub: UsedClub, email: string): Observable<unknown> {
    return this.gateway
      .send(clubIdentifiersOf(usedClub), { method: 'POST', endpoint: 'auth/password', body: { email } })
      .pipe(throwIfEmpty());
  }
}

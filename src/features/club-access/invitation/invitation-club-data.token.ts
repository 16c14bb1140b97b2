import { InjectionToken, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { type Observable, map, of, switchMap } from 'rxjs';
import { clubApiEnvironment, clubPath } from '@core/http/club-protocol-request';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import type { Club } from '@core/records/club';
import { GeneralClubsApiService } from '@features/clubs/api/general-clubs-api.service';

/** The club that invites. Fails with `InvitationClubLoadingError` when it can't be found. */
export const INVITATION_CLUB_DATA$ = new InjectionToken<Observable<Club>>('INVITATION_CLUB_DATA$');

export class InvitationClubLoadingError extends Error {
  override name = 'InvitationClubLoadingError';
}

/** The invitation's link names the club. */
export function loadInvitationClub(): Observable<Club> {
  const clubsApi = inject(GeneralClubsApiService);
  return inject(ActivatedRoute).queryParamMap.pipe(
    map((query) => ({ id: Number(query.get('clubId')), uuid: query.get('clubUUID') })),
    switchMap(({ id, uuid }) => (id && uuid ? clubsApi.getClubByUUIDAndId(id, uuid) : of(null))),
    map((club) => {
      if (!club) throw new InvitationClubLoadingError();
      return club;
    }),
    shareUntilDestroyed(),
  );
}

/** Leads the page's requests to that club, though nobody is signed in there. */
export const invitationApiEnvironment = () =>
  inject(INVITATION_CLUB_DATA$).pipe(map(({ id, uuid }) => clubApiEnvironment(clubPath(id, uuid))));

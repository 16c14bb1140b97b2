import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  ignoreElements,
  map,
  merge,
  of,
  shareReplay,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { GeneralClubsApiService } from '@features/clubs/api/general-clubs-api.service';
import { LoadingService } from '@kit/loading/loading.service';
import {
  ClubApiValidityService,
  type ClubEssentialData,
  type ClubLookupResult,
} from '@session/club-gateway/club-api-validity.service';
import {
  type ClubAddress,
  type ClubIdentifiers,
  type ClubReference,
  isIdentifiersApiEnvironment,
} from '@session/records/club-reference';
import { createUsedClubFromEssentialData } from '@session/records/create-used-club-from-essential-data';
import type { UsedClub } from '@session/records/used-club';
import type { UserInClubReference } from '@session/records/user-in-club-id';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { FailureToastsService } from '../failure-toasts.service';
import { NO_ANSWER_HINT, whilePatient } from '../no-answer';
import { type ClubForm, ClubLoginFormsService } from '../signing-in/club-login-forms.service';

/** Milliseconds; an answer that comes sooner needs no spinner. */
const QUICK = 300;

type Presented<Reference> = Reference & Pick<ClubForm, 'presentingElement'>;

/** The login to a club of which only the identifiers or the web address are known. */
@Injectable({ providedIn: 'root' })
export class KnownClubFormsService {
  private readonly clubValidity = inject(ClubApiValidityService);
  private readonly clubsApi = inject(GeneralClubsApiService);
  private readonly loginForms = inject(ClubLoginFormsService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly loading = inject(LoadingService);
  private readonly failureToasts = inject(FailureToastsService);

  /** False when the gateway knows no such club; no value when it can't be asked, or when the user gives up. */
  openAddNewClubByIdentifiersForm({
    presentingElement,
    ...identifiers
  }: Presented<ClubIdentifiers>): Observable<boolean> {
    return this.lookUp(identifiers).pipe(
      switchMap((result) => this.handleClubEssentialDataResponse$(result, presentingElement)),
    );
  }

  openAddNewClubByUrlForm({ presentingElement, clubFallbackUrl }: Presented<ClubAddress>): Observable<boolean> {
    return this.lookUp({ clubFallbackUrl }).pipe(
      switchMap((result) => this.handleClubEssentialDataResponse$(result, presentingElement)),
    );
  }

  handleClubEssentialDataResponse$(
    result: ClubLookupResult,
    presentingElement?: HTMLElement,
    email?: string | null,
  ): Observable<boolean> {
    if (typeof result !== 'string')
      return this.loginForms.openLoginToClubForm({ usedClub: toUsedClub(result), presentingElement, email });
    const isUnknown = result === 'unknown';
    this.failureToasts.warning(isUnknown ? undefined : NO_ANSWER_HINT);
    return isUnknown ? of(false) : EMPTY;
  }

  /**
   * False when its gateway no longer knows the club. What has changed there, the phone takes over. The e-mail is that of a
   * login which has lost its tokens.
   */
  openLoginToPairedClub(
    { club, apiEnvironment }: UsedClub,
    { presentingElement, email }: Pick<ClubForm, 'email' | 'presentingElement'> = {},
  ): Observable<boolean> {
    const { environmentType } = apiEnvironment;
    const reference =
      isIdentifiersApiEnvironment(apiEnvironment) && environmentType
        ? { clubId: club.id, clubUUID: club.uuid, environmentType }
        : { clubFallbackUrl: club.baseUrl, clubUUID: club.uuid };
    return this.lookUp(reference).pipe(
      switchMap((result) =>
        typeof result === 'string'
          ? of(result)
          : this.usersInClubs.updateUsedClub$(toUsedClub(result)).pipe(map(() => result)),
      ),
      tap((result) => {
        if (email && typeof result !== 'string')
          this.failureToasts.error(undefined, 'modules.club_manager/hints.signed_out.val');
      }),
      switchMap((result) => this.handleClubEssentialDataResponse$(result, presentingElement, email)),
    );
  }

  /** For a login that a link or a push message has asked for, or that has lost its tokens. */
  openLoginToNotAddedClub(
    { clubId, clubUUID, userId }: UserInClubReference,
    presentingElement?: HTMLElement,
  ): Observable<unknown> {
    if (!clubId) return EMPTY;
    return this.usersInClubs.loadStoredClubs$().pipe(
      switchMap((clubs) => {
        const paired = clubs.find(({ club }) => club.uuid === clubUUID);
        if (!paired) return this.openLoginToNewClub(clubId, clubUUID, presentingElement);
        return this.openLoginToPairedClub(paired, { presentingElement, email: paired.users[userId]?.email });
      }),
    );
  }

  private openLoginToNewClub(clubId: number, clubUUID: string, presentingElement?: HTMLElement): Observable<never> {
    return this.clubsApi.getClubByUUIDAndId(clubId, clubUUID).pipe(
      switchMap((club) => (club ? this.lookUp({ clubFallbackUrl: club.baseUrl, clubUUID }) : of('unknown' as const))),
      switchMap((result) => {
        if (typeof result !== 'string')
          return this.loginForms.openLoginToClubForm({ usedClub: toUsedClub(result), presentingElement });
        this.failureToasts.error(undefined, 'shared/labels.failure.title');
        return EMPTY;
      }),
    );
  }

  private lookUp(reference: ClubReference): Observable<ClubLookupResult> {
    if ('clubFallbackUrl' in reference && !reference.clubFallbackUrl) return of('unknown');
    const result$ = this.clubValidity.getClubEssentialData(reference).pipe(
      whilePatient(),
      catchError(() => of('unreachable' as const)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    const spinner$ = timer(QUICK).pipe(
      takeUntil(result$),
      switchMap(() => this.loading.withLoading(result$)),
      ignoreElements(),
    );
    return merge(result$, spinner$);
  }
}

/** The pairing of a club as its gateway has just described it. */
export function toUsedClub({ clubEssentialData, environmentType }: ClubEssentialData): UsedClub {
  const { id: clubId, uuid: clubUUID } = clubEssentialData;
  return createUsedClubFromEssentialData({ clubId, clubUUID, clubEssentialData, environmentType });
}

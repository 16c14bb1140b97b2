import { Injectable, inject } from '@angular/core';
import {
  type MonoTypeOperatorFunction,
  type Observable,
  combineLatest,
  defer,
  distinctUntilChanged,
  map,
  of,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { loadByIdsInChunks } from '@core/api/load-by-ids-in-chunks';
import { ReadApiService } from '@core/api/read-api.service';
import { type HttpOptions, type RequestConfiguration, type RequestOptions } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { uniqueBy } from '@core/lib/unique-by';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  withDeleted,
  withFilter,
  withOnlyColumns,
  withPagination,
  withRelations,
  withSearch,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Payment } from '@features/payments/records/payment';
import { TeamCalendarSubscription } from '@features/teams/records/team-calendar-subscription';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { MembersActionsService } from '../members-actions.service';
import { Member } from '../records/member';
import { MemberFilterColumn } from '../records/member-filter-column';
import { MemberInvitation } from '../records/member-invitation';
import { MemberRelation } from '../records/member-relation';
import { MemberRepresentative } from '../records/member-representative';
import { storedMembers } from './stored-members';

const KEPT_FOR = 900_000;
const FOUND_MEMBERS = 10;

/** Members as the signed-in member may see them. Lists name the same few again and again, so they are kept by id. */
@Injectable()
export class GeneralMembersApiService extends ReadApiService<Member> {
  static readonly endpoint = 'members';

  readonly endpoint = GeneralMembersApiService.endpoint;
  readonly model = Member;
  readonly defaultRelations: readonly string[] = [
    MemberRelation.myOrganizable,
    MemberRelation.defaultTeams,
    MemberRelation.covidInfectivity,
  ];

  private readonly actions = inject(MembersActionsService);
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly stored = storedMembers();

  /** In no particular order, and without those that the gateway doesn't know. A refusal costs the names, not the page. */
  getAllByIds(ids: readonly number[]): Observable<Member[]> {
    return defer(() => {
      const wanted = [...new Set(ids)];
      const known = wanted.map((id) => this.stored.get(id)).filter((member) => member !== undefined);
      if (known.length === wanted.length) return of(known);
      return loadByIdsInChunks({
        ids: wanted,
        defaultOptions: this.query(),
        dataLoader: (options) =>
          this.dangerouslyGetAllWithMeta({ ...QUIET_REQUEST, options }).pipe(map(({ data }) => data)),
      }).pipe(
        tap((members) => members.forEach((member) => this.stored.set(member.id, member))),
        map((members) => uniqueBy([...members, ...known], ({ id }) => id)),
      );
    });
  }

  /** As it is stored, unless the options ask for a new one. */
  override getSingle(id: number, requestOptions?: RequestOptions): Observable<Member> {
    const { configuration } = this.coerceRequestOptions(requestOptions);
    return defer(() => {
      const stored = configuration.clearCacheBeforeRequest ? undefined : this.stored.get(id);
      if (stored) return of(stored);
      const { options = this.query(), ...others } = configuration.clearCacheBeforeRequest ? configuration : {};
      return super.getSingle(id, { ...others, options }).pipe(this.store());
    });
  }

  update(member: Member): Observable<Member> {
    return this.send(member.id, (url, http) => this.httpClient.put(url, member.inUpdateFormat, http));
  }

  /** Sends what the record holds, and nothing else. */
  updatePart(member: Member): Observable<Member> {
    return this.send(member.id, (url, http) => this.httpClient.patch(url, member.inUpdateFormat, http));
  }

  storeDataCheck(memberId: number): Observable<Member> {
    return this.buildUrl(`${memberId}/data-checks`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, {})),
      map((answer) => new Member(answer)),
    );
  }

  fulltextSearch(keyword: string): Observable<Member[]> {
    return super.getAll({
      options: createDataGridOptions(withSearch(keyword), withPagination(FOUND_MEMBERS)),
      cacheExpiration: KEPT_FOR,
    });
  }

  getMemberRepresentatives({ id }: Member, requestOptions?: RequestOptions): Observable<MemberRepresentative[]> {
    return this.getListOf(id, 'representatives', requestOptions).pipe(this.toArrayOf(MemberRepresentative));
  }

  detachMemberRepresentative(memberId: number, representativeId: number): Observable<unknown> {
    return this.buildUrl(`${memberId}/representatives/${representativeId}`).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url)),
    );
  }

  /** The earliest of this year first. */
  getUpcomingTeamBirthdays(teamId: number | null | undefined): Observable<Member[]> {
    if (!teamId) return of([]);
    const options = createDataGridOptions(
      withFilter(MemberFilterColumn.upcomingTeamBirthdays, FilterOperator.EQUAL, teamId),
      withRelations([`${MemberRelation.upcomingTeamBirthday}:${teamId}`]),
      withoutPagination,
    );
    return super.getAll({ ...QUIET_REQUEST, options }).pipe(map((members) => [...members].sort(byBirthdayInYear)));
  }

  /** All that the member's sheet shows. It follows the rights of the acting member; a refusal is the caller's affair. */
  getDrawerMember(memberId: number, { clearCacheBeforeRequest }: RequestConfiguration = {}): Observable<Member> {
    return combineLatest([
      this.permissions.canActiveMember$({ objectReferenceType: REFERENCE_TYPE.payment, permissionType: 'access' }),
      this.permissions.canActiveMember$({ objectReferenceType: REFERENCE_TYPE.role, permissionType: 'read' }),
    ]).pipe(
      distinctUntilChanged((before, now) => before.every((answer, index) => answer === now[index])),
      switchMapToEnd(([canSeePayments, canSeeRoles]) =>
        super.getSingle(memberId, {
          options: this.query(
            ...(canSeeRoles ? ['roles'] : []),
            'representatives',
            ...(canSeePayments ? ['payments_unpaid_amount_sum', 'payments_paid_count'] : []),
            'federation_members_count',
            'referral_url',
            'member_tags',
            'insurance_company',
            'app_login_at',
          ),
          cacheExpiration: KEPT_FOR,
          clearCacheBeforeRequest,
          ...QUIET_REQUEST,
        }),
      ),
    );
  }

  getMembershipConfirmation(memberId: number, request?: RequestConfiguration): Observable<Member> {
    return super.getSingle(memberId, {
      ...request,
      options: this.query('can_generate_membership_confirmation'),
      cacheExpiration: KEPT_FOR,
    });
  }

  /** A form offers the file when there is one. */
  getMemberLastHealthCheckupFileId(memberId: number): Observable<number | null | undefined> {
    return this.getPart(memberId, 'last_health_checkup', 'last_health_checkup.file_id').pipe(
      map(({ last_health_checkup }) => last_health_checkup?.file_id),
    );
  }

  getMemberReferralUrl(memberId: number): Observable<string | null | undefined> {
    return this.getPart(memberId, 'referral_url', 'referral_url').pipe(map(({ referral_url }) => referral_url));
  }

  getMemberPayments(memberId: number, requestOptions?: RequestOptions): Observable<Payment[]> {
    return this.getListOf(memberId, 'payments', requestOptions).pipe(this.toArrayOf(Payment));
  }

  /** Of which teams the events go into the member's own calendar. */
  getMemberTeamSettings(memberId: number, requestOptions?: RequestOptions): Observable<TeamCalendarSubscription[]> {
    return this.getListOf(memberId, 'team-settings', requestOptions).pipe(this.toArrayOf(TeamCalendarSubscription));
  }

  updateMemberTeamSettings(
    memberId: number,
    settings: readonly TeamCalendarSubscription[],
  ): Observable<TeamCalendarSubscription[]> {
    const body = settings.map(({ inUpdateFormat }) => inUpdateFormat);
    return this.buildUrl(`${memberId}/team-settings`).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch<PagedResponse>(url, body)),
      this.toArrayOf(TeamCalendarSubscription),
    );
  }

  createInvitation(invitation: MemberInvitation, requestOptions?: RequestOptions): Observable<MemberInvitation> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${invitation.member_id}/invitations`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, invitation.inCreateFormat, httpOptions)),
      map((answer) => new MemberInvitation(answer)),
    );
  }

  override getAll(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override getAllWithMeta(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  /** Whatever the options ask for; the records may be incomplete and are not kept. */
  dangerouslyGetAllWithMeta(requestOptions?: RequestOptions): Observable<PagedResponse<Member>> {
    const { configuration } = this.coerceRequestOptions(requestOptions);
    return super.getAllWithMeta({ ...configuration, cacheExpiration: undefined } satisfies RequestConfiguration);
  }

  private query(...relations: readonly string[]) {
    return createDataGridOptions(withDeleted, this.withDefaultRelations(...relations));
  }

  private withDefaultRelations(...relations: readonly string[]): DataGridModifier {
    return withRelations([...this.defaultRelations, ...relations]);
  }

  /** A refusal is the caller's affair. */
  private getPart(memberId: number, relation: string, column: string): Observable<Member> {
    const options = createDataGridOptions(withRelations([relation]), withOnlyColumns([column]));
    return super.getSingle(memberId, { ...QUIET_REQUEST, options });
  }

  private getListOf(memberId: number, path: string, requestOptions?: RequestOptions): Observable<PagedResponse> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${memberId}/${path}`).pipe(
      switchMapToEnd((url) => this.httpClient.get<PagedResponse>(url, httpOptions)),
    );
  }

  private send(id: number, request: (url: string, http: HttpOptions) => Observable<unknown>): Observable<Member> {
    const { parameters: params } = createDataGridOptions(this.withDefaultRelations());
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => request(url, { params })),
      map((answer) => new Member(answer)),
      tap(({ id: changedId }) => this.actions.memberUpdated.next({ id: changedId })),
      this.store(),
    );
  }

  private store(): MonoTypeOperatorFunction<Member> {
    return tap((member) => this.stored.set(member.id, member));
  }
}

function byBirthdayInYear(one: Member, other: Member): number {
  const [first, second] = [one, other].map(({ upcoming_team_birthday }) => upcoming_team_birthday?.date);
  return first && second ? first.getMonth() - second.getMonth() || first.getDate() - second.getDate() : 0;
}

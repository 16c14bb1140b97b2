import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { dataOf } from '@core/api/base-api.service';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { formatWireDate } from '@core/lib/format-wire-date';
import type { EntityClass } from '@core/lib/nested-factory';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withDeleted, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { ActivityLog } from '@features/administration/records/activity-log';
import { Member } from '../records/member';
import { MemberFilterColumn } from '../records/member-filter-column';
import { MemberInvitation } from '../records/member-invitation';
import { MemberRepresentative } from '../records/member-representative';
import { GeneralMembersApiService } from './general-members-api.service';

/** Members as the club's staff manage them. */
@Injectable()
export class ManagementMembersApiService extends CrudApiService<Member> {
  readonly endpoint = 'management/members';
  readonly model = Member;
  protected override readonly relatedEndpoints = [GeneralMembersApiService.endpoint];

  getMemberInvitations({ id }: Member): Observable<MemberInvitation[]> {
    return this.listOf(MemberInvitation, `${id}/invitations`);
  }

  createInvitation(invitation: MemberInvitation, requestOptions?: RequestOptions): Observable<MemberInvitation> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.sendTo(`${invitation.member_id}/invitations`, (url) =>
      this.httpClient.post(url, invitation.inCreateFormat, httpOptions),
    ).pipe(map((answer) => new MemberInvitation(answer)));
  }

  deleteInvitation({ member_id, id }: MemberInvitation, requestOptions?: RequestOptions): Observable<unknown> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.sendTo(`${member_id}/invitations/${id}`, (url) => this.httpClient.delete(url, httpOptions));
  }

  revokeAccess({ id, user_id }: Member): Observable<unknown> {
    return this.sendTo(`${id}/users/${user_id}`, (url) => this.httpClient.delete(url));
  }

  getMemberRepresentatives({ id }: Member): Observable<MemberRepresentative[]> {
    return this.listOf(MemberRepresentative, `${id}/representatives`);
  }

  createMemberRepresentative({ id }: Member, representative: MemberRepresentative): Observable<MemberRepresentative> {
    return this.sendTo(`${id}/representatives`, (url) => this.httpClient.post(url, representative.inCreateFormat)).pipe(
      map((answer) => new MemberRepresentative(answer)),
    );
  }

  deleteMemberRepresentative({ id }: Member, representative: MemberRepresentative): Observable<unknown> {
    return this.sendTo(`${id}/representatives/${representative.id}`, (url) => this.httpClient.delete(url));
  }

  pairMemberWithRepresentative(memberId: number, representativeId: number): Observable<MemberRepresentative> {
    return this.sendTo(`${memberId}/representatives/${representativeId}`, (url) => this.httpClient.post(url, {})).pipe(
      map((answer) => new MemberRepresentative(answer)),
    );
  }

  getMemberActivityLogs(memberId: number, requestOptions?: RequestOptions): Observable<PagedResponse<ActivityLog>> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${memberId}/activity-log`).pipe(
      switchMapToEnd((url) => this.httpClient.get<PagedResponse>(url, httpOptions)),
      map((answer) => ({ ...answer, data: dataOf(answer).map((entry) => new ActivityLog(entry)) })),
    );
  }

  /** Of the same name, and born on the same day where a day is given. */
  findSimilarMembers({ first_name, last_name, birthdate }: Member): Observable<Member[]> {
    return this.getAll(
      createDataGridOptions(
        withDeleted,
        withoutPagination,
        withFilter(MemberFilterColumn.firstName, FilterOperator.EQUAL, first_name),
        withFilter(MemberFilterColumn.lastName, FilterOperator.EQUAL, last_name),
        birthdate
          ? withFilter(MemberFilterColumn.birthdate, FilterOperator.EQUAL, formatWireDate(birthdate))
          : noModifier,
      ),
    );
  }

  private listOf<T>(recordClass: EntityClass<T>, path: string): Observable<T[]> {
    return this.buildUrl(path).pipe(
      switchMapToEnd((url) => this.httpClient.get<PagedResponse>(url)),
      this.toArrayOf(recordClass),
    );
  }

  private sendTo<T>(path: string, send: (url: string) => Observable<T>): Observable<T> {
    return this.buildUrl(path).pipe(take(1), switchMap(send));
  }
}

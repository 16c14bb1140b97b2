import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withDeleted, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { MemberRepresentative } from '../records/member-representative';

@Injectable()
export class ManagementMemberRepresentativesApiService extends CrudApiService<MemberRepresentative> {
  readonly endpoint = 'management/member-representatives';
  readonly model = MemberRepresentative;

  /** Of the same name, and of the same e-mail address where the given one says something about it. */
  findSimilarMemberRepresentatives(
    { first_name, last_name, contact_email }: MemberRepresentative,
    excludedIds: readonly number[] = [],
  ): Observable<MemberRepresentative[]> {
    const options = createDataGridOptions(
      withDeleted,
      withoutPagination,
      withFilter('first_name', FilterOperator.EQUAL, first_name),
      withFilter('last_name', FilterOperator.EQUAL, last_name),
      withFilter('contact_email', FilterOperator.EQUAL, contact_email),
      excludedIds.length ? withFilter('id', FilterOperator.NOT_IN, excludedIds) : noModifier,
    );
    return this.getAll({ options });
  }

  revokeMemberRepresentativeAccess({ id, userId }: { id: number; userId: number }): Observable<unknown> {
    return this.change(`${id}/users/${userId}`, undefined, (url, http) => this.httpClient.delete(url, http));
  }

  createRepresentativeFromMember(memberId: number, requestOptions?: RequestOptions): Observable<MemberRepresentative> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { from_member_id: memberId }, httpOptions)),
      map((answer) => new MemberRepresentative(answer)),
    );
  }
}

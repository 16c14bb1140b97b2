import { Injectable } from '@angular/core';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { type Observable, filter, map, mergeMap, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import type { AttachedFile } from '@core/files/records/attached-file';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withRelations } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EmptySecretariatRequestCreatedError } from '../records/empty-secretariat-request-created-error';
import { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import { SecretariatRequestStatus } from '../records/secretariat-request-status';
import { SecretariatRequestType } from '../records/secretariat-request-type';

@Injectable()
export class GeneralSecretariatRequestsApiService extends ReadApiService<SecretariatRequest> {
  readonly endpoint = 'secretariat-requests';
  readonly model = SecretariatRequest;

  createSecretariatRequest(
    type: SecretariatRequestType,
    data: object,
    note: string | null = null,
    requestOptions?: RequestOptions,
  ): Observable<SecretariatRequest> {
    return this.create({ type, data, note }, requestOptions);
  }

  /** The request names member, category and attachments. */
  createCustomSecretariatRequest(
    request: SecretariatRequest,
    fields: CustomSecretariatRequestFields,
    requestOptions?: RequestOptions,
  ): Observable<SecretariatRequest> {
    const type = SecretariatRequestType.custom;
    const body = { type, ...request.inCreateFormat, data: fields.inCreateFormat, note: null };
    return this.create(body, requestOptions);
  }

  /**
   * What attempts without an answer may have left: open requests with the same data and files, the latest first. Who wrote
   * the same some days ago asks anew.
   */
  findSameRequests(
    type: SecretariatRequestType,
    data: object,
    { member_id, attachments }: Pick<SecretariatRequest, 'member_id' | 'attachments'> = {},
  ): Observable<SecretariatRequest> {
    const wanted = fieldsOf(new SecretariatRequest({ type, payload: { fields: data } }));
    const options = createDataGridOptions(
      withFilter('type', FilterOperator.EQUAL, type),
      withFilter('status', FilterOperator.EQUAL, SecretariatRequestStatus.open),
      ...(member_id ? [withFilter('member_id', FilterOperator.EQUAL, member_id)] : []),
      withRelations(['secretariat_request_attachments']),
      sortByCreatedDesc,
    );
    return this.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      mergeMap((requests) => requests),
      filter((request) => {
        const { created_at, secretariat_request_attachments: files } = request;
        if (!created_at || differenceInCalendarDays(new Date(), created_at) > 1) return false;
        if (attachments && fileIdsOf(attachments) !== fileIdsOf(files)) return false;
        const fields = fieldsOf(request);
        return Object.keys(data).every((name) => JSON.stringify(fields[name]) === JSON.stringify(wanted[name]));
      }),
      tap(() => this.clearCache()),
    );
  }

  private create(body: object, requestOptions?: RequestOptions): Observable<SecretariatRequest> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<object | null>(url, body, httpOptions)),
      map((answer) => {
        if (!answer) throw new EmptySecretariatRequestCreatedError();
        return this.initializeModel(answer);
      }),
      tap(() => this.clearCache()),
    );
  }
}

const fileIdsOf = (files: readonly AttachedFile[] | null | undefined): string =>
  (files ?? [])
    .map(({ file_id }) => file_id)
    .sort()
    .join();

const fieldsOf = ({ payload }: SecretariatRequest): Readonly<Record<string, unknown>> => ({ ...payload?.fields });

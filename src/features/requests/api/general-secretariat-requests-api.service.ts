import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { EmptySecretariatRequestCreatedError } from '../records/empty-secretariat-request-created-error';
import { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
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

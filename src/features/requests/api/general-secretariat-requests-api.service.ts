import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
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
  ): Observable<SecretariatRequest> {
    return this.create({ type, data, note });
  }

  /** The request names member, category and attachments. */
  createCustomSecretariatRequest(
    request: SecretariatRequest,
    fields: CustomSecretariatRequestFields,
  ): Observable<SecretariatRequest> {
    const type = SecretariatRequestType.custom;
    return this.create({ type, ...request.inCreateFormat, data: fields.inCreateFormat, note: null });
  }

  private create(body: object): Observable<SecretariatRequest> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<object | null>(url, body)),
      map((answer) => {
        if (!answer) throw new EmptySecretariatRequestCreatedError();
        return this.initializeModel(answer);
      }),
      tap(() => this.clearCache()),
    );
  }
}

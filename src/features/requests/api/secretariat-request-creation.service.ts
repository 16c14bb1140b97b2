import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import type { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import { SecretariatRequestType } from '../records/secretariat-request-type';
import { SecretariatRequestsActionsService } from '../secretariat-requests-actions.service';
import { GeneralSecretariatRequestsApiService } from './general-secretariat-requests-api.service';
import { SecretariatRequestsApiModule } from './secretariat-requests-api.module';

/** Creates requests, each once, and tells who listens. */
@Injectable()
export class SecretariatRequestCreationService {
  private readonly api = inject(GeneralSecretariatRequestsApiService);
  private readonly actions = inject(SecretariatRequestsActionsService);
  private readonly sendOnce = sendsOnce();

  createSecretariatRequest(
    type: SecretariatRequestType,
    data: object,
    note: string | null = null,
  ): Observable<SecretariatRequest> {
    return this.announce(
      this.sendOnce(type, {
        send: (request) => this.api.createSecretariatRequest(type, data, note, request),
        arrived$: this.api.findSameRequest(type, data),
      }),
    );
  }

  createCustomSecretariatRequest(
    wish: SecretariatRequest,
    fields: CustomSecretariatRequestFields,
  ): Observable<SecretariatRequest> {
    const { custom } = SecretariatRequestType;
    return this.announce(
      this.sendOnce(wish.member_id, {
        send: (request) => this.api.createCustomSecretariatRequest(wish, fields, request),
        arrived$: this.api.findSameRequest(custom, fields.inCreateFormat as object, wish),
      }),
    );
  }

  private announce(created$: Observable<SecretariatRequest>): Observable<SecretariatRequest> {
    return created$.pipe(tap((request) => this.actions.secretariatRequestCreated.next(request)));
  }
}

@NgModule({ imports: [SecretariatRequestsApiModule], providers: [SecretariatRequestCreationService] })
export class SecretariatRequestCreationModule {}

import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import type { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import type { SecretariatRequestType } from '../records/secretariat-request-type';
import { SecretariatRequestsActionsService } from '../secretariat-requests-actions.service';
import { GeneralSecretariatRequestsApiService } from './general-secretariat-requests-api.service';
import { SecretariatRequestsApiModule } from './secretariat-requests-api.module';

/** Creates requests, and tells who listens. */
@Injectable()
export class SecretariatRequestCreationService {
  private readonly api = inject(GeneralSecretariatRequestsApiService);
  private readonly actions = inject(SecretariatRequestsActionsService);

  createSecretariatRequest(
    type: SecretariatRequestType,
    data: object,
    note: string | null = null,
  ): Observable<SecretariatRequest> {
    return this.announce(this.api.createSecretariatRequest(type, data, note));
  }

  createCustomSecretariatRequest(
    request: SecretariatRequest,
    fields: CustomSecretariatRequestFields,
  ): Observable<SecretariatRequest> {
    return this.announce(this.api.createCustomSecretariatRequest(request, fields));
  }

  private announce(created$: Observable<SecretariatRequest>): Observable<SecretariatRequest> {
    return created$.pipe(tap((request) => this.actions.secretariatRequestCreated.next(request)));
  }
}

@NgModule({ imports: [SecretariatRequestsApiModule], providers: [SecretariatRequestCreationService] })
export class SecretariatRequestCreationModule {}

import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { tellsOfCopies } from '@core/api/tells-of-copies';
import { MembersActionsService } from '@features/members/members-actions.service';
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
  private readonly members = inject(MembersActionsService);
  private readonly sendOnce = sendsOnce();
  private readonly tellOfCopies = tellsOfCopies({
    message: 'modules.secretariat_requests/hints.sent_twice.title',
    description: 'modules.secretariat_requests/hints.sent_twice.desc',
  });

  createSecretariatRequest(
    type: SecretariatRequestType,
    data: object,
    note: string | null = null,
  ): Observable<SecretariatRequest> {
    return this.announce(
      this.sendOnce(type, {
        send: (request) => this.api.createSecretariatRequest(type, data, note, request),
        arrived$: this.api.findSameRequests(type, data),
        handleCopies: (copies) => this.showCopies(copies),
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
        arrived$: this.api.findSameRequests(custom, fields.inCreateFormat as object, wish),
        handleCopies: (copies) => this.showCopies(copies),
      }),
    );
  }

  /** Members can't withdraw a request. */
  private showCopies(copies: readonly SecretariatRequest[]): Observable<void> {
    for (const copy of copies) this.actions.secretariatRequestCreated.next(copy);
    return this.tellOfCopies();
  }

  private announce(created$: Observable<SecretariatRequest>): Observable<SecretariatRequest> {
    return created$.pipe(
      tap((request) => {
        // Members count their requests, and a check-up waits to be approved.
        if (request.member_id) this.members.memberUpdated.next({ id: request.member_id });
        this.actions.secretariatRequestCreated.next(request);
      }),
    );
  }
}

@NgModule({ imports: [SecretariatRequestsApiModule], providers: [SecretariatRequestCreationService] })
export class SecretariatRequestCreationModule {}

import { Injectable, NgModule, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import {
  SecretariatRequestCreationModule,
  SecretariatRequestCreationService,
} from '@features/requests/api/secretariat-request-creation.service';
import type { SecretariatRequest } from '@features/requests/records/secretariat-request';
import { SecretariatRequestType } from '@features/requests/records/secretariat-request-type';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { MemberProfileItemComponent } from '../hero/member-profile-item.component';
import type { Member } from '../records/member';
import type { MemberHealthCheckup } from '../records/member-health-checkup';
import { HealthCheckupUploadFormComponent } from './health-checkup-upload-form.component';

@Injectable()
export class IonMemberModalFormsService {
  private readonly modalForms = inject(ModalFormService);
  private readonly requests = inject(SecretariatRequestCreationService);
  private readonly translations = inject(TranslocoService);

  /** The club's office approves a new check-up first. */
  openCreateHealthCheckupSecretariatRequestForm(
    member: Member,
    { presentingElement }: { presentingElement?: HTMLElement } = {},
  ): Observable<SecretariatRequest> {
    return this.modalForms.create$({
      modalTitle$: this.translations.selectTranslate<string>('modules.members/medical_checkups.actions.upload.val'),
      formComponent: { standaloneComponent: HealthCheckupUploadFormComponent },
      formComponentParams: { member },
      formPrependComponent: { component: MemberProfileItemComponent, params: { member } },
      afterSubmit$: (checkup: MemberHealthCheckup) =>
        this.requests.createSecretariatRequest(
          SecretariatRequestType.healthCheckup,
          checkup.inSecretariatRequestCreateFormat,
          checkup.note,
        ),
      presentingElement,
    });
  }
}

@NgModule({ imports: [SecretariatRequestCreationModule], providers: [IonMemberModalFormsService] })
export class IonMemberModalFormsModule {}

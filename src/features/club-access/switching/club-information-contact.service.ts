import { Injectable, type ModuleWithProviders, NgModule, inject } from '@angular/core';
import { SecretariatContactService } from '@core/platform/secretariat-contact.service';
import { AuthModalFormsService } from './auth-modal-forms.service';

/** Shows who runs the club and how to reach them. */
@Injectable({ providedIn: 'root' })
export class ClubInformationContactService extends SecretariatContactService {
  private readonly modalForms = inject(AuthModalFormsService);

  openModal(presentingElement?: HTMLElement): void {
    this.modalForms.openCurrentClubInformationModal(presentingElement).subscribe();
  }
}

@NgModule()
export class ClubInformationModalModule {
  static forRoot(): ModuleWithProviders<ClubInformationModalModule> {
    return {
      ngModule: ClubInformationModalModule,
      providers: [{ provide: SecretariatContactService, useExisting: ClubInformationContactService }],
    };
  }
}

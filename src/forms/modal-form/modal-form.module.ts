import { type ModuleWithProviders, NgModule } from '@angular/core';
import { ModalFormService } from './modal-form.service';

/** Imported where the service should see other things around it, such as the forms that a part of the app protects. */
@NgModule()
export class ModalFormModule {
  static forRoot(): ModuleWithProviders<ModalFormModule> {
    return { ngModule: ModalFormModule, providers: [ModalFormService] };
  }
}

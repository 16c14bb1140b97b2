import { NgModule } from '@angular/core';
import { DynamicFormsApiModule } from '../api/dynamic-forms-api.module';
import { ModalDynamicFormService } from './modal-dynamic-form.service';

@NgModule({ imports: [DynamicFormsApiModule], providers: [ModalDynamicFormService] })
export class ModalDynamicFormModule {}

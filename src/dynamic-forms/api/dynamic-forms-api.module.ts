import { EnvironmentInjector, NgModule } from '@angular/core';
import { DynamicFormsApiService } from './dynamic-forms-api.service';
import { FORM_ENVIRONMENT } from './form-environment.token';

@NgModule({ providers: [DynamicFormsApiService, { provide: FORM_ENVIRONMENT, useExisting: EnvironmentInjector }] })
export class DynamicFormsApiModule {}

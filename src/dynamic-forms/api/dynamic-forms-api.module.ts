import { NgModule } from '@angular/core';
import { DynamicFormsApiService } from './dynamic-forms-api.service';

@NgModule({ providers: [DynamicFormsApiService] })
export class DynamicFormsApiModule {}

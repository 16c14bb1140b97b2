import { NgModule } from '@angular/core';
import { ConsentsApiService } from './consents-api.service';

@NgModule({ providers: [ConsentsApiService] })
export class ConsentsApiModule {}

import { NgModule } from '@angular/core';
import { ConsentStatementsApiService } from './consent-statements-api.service';
import { ConsentsApiService } from './consents-api.service';

@NgModule({ providers: [ConsentStatementsApiService, ConsentsApiService] })
export class ConsentsApiModule {}

import { NgModule } from '@angular/core';
import { AggregationsApiService } from './aggregations-api.service';

@NgModule({ providers: [AggregationsApiService] })
export class AggregationsApiModule {}

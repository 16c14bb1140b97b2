import { NgModule } from '@angular/core';
import { DynamicDataViewSchemasApiService } from './dynamic-data-view-schemas-api.service';

@NgModule({ providers: [DynamicDataViewSchemasApiService] })
export class DynamicDataViewSchemasApiModule {}

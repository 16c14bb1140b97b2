import { NgModule } from '@angular/core';
import { DataViewExportHandlersApiService } from './data-view-export-handlers-api.service';
import { DataViewsApiService } from './data-views-api.service';
import { DataViewsExportsApiService } from './data-views-exports-api.service';

@NgModule({ providers: [DataViewExportHandlersApiService, DataViewsApiService, DataViewsExportsApiService] })
export class DataViewsApiModule {}

import { NgModule } from '@angular/core';
import { DataViewsApiModule } from '../api/data-views-api.module';
import { DataViewStorageService } from './data-view-storage.service';
import { RegularDataViewsStorageService } from './regular-data-views-storage.service';

@NgModule({ imports: [DataViewsApiModule], providers: [DataViewStorageService, RegularDataViewsStorageService] })
export class DataViewsStorageModule {}

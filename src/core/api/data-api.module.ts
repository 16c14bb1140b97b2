import { NgModule } from '@angular/core';
import { DataApiService } from './data-api.service';

@NgModule({ providers: [DataApiService] })
export class DataApiModule {}

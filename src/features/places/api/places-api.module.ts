import { NgModule } from '@angular/core';
import { ManagementPlacesApiService } from './management-places-api.service';
import { PlacesApiService } from './places-api.service';

@NgModule({ providers: [PlacesApiService, ManagementPlacesApiService] })
export class PlacesApiModule {}

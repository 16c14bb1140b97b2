import { NgModule } from '@angular/core';
import { BannersApiService } from './banners-api.service';
import { ManagementBannersApiService } from './management-banners-api.service';

@NgModule({ providers: [BannersApiService, ManagementBannersApiService] })
export class BannersApiModule {}

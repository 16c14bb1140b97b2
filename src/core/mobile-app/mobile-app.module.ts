import { NgModule } from '@angular/core';
import { MobileAppCurrentService } from './mobile-app-current.service';
import { MobileAppsApiService } from './mobile-apps-api.service';

@NgModule({ providers: [MobileAppsApiService, MobileAppCurrentService] })
export class MobileAppModule {}

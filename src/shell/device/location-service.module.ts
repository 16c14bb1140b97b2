import { type ModuleWithProviders, NgModule } from '@angular/core';
import { LocationService } from '@core/platform/location.service';
import { NativeLocationService } from './native-location.service';

@NgModule()
export class LocationServiceModule {
  static forRoot(): ModuleWithProviders<LocationServiceModule> {
    return {
      ngModule: LocationServiceModule,
      providers: [{ provide: LocationService, useExisting: NativeLocationService }],
    };
  }
}

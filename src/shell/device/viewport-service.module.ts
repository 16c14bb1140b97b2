import { type ModuleWithProviders, NgModule } from '@angular/core';
import { ViewportService } from '@core/platform/viewport.service';
import { MobileViewportService } from './mobile-viewport.service';

@NgModule()
export class ViewportServiceModule {
  static forRoot(): ModuleWithProviders<ViewportServiceModule> {
    return {
      ngModule: ViewportServiceModule,
      providers: [{ provide: ViewportService, useExisting: MobileViewportService }],
    };
  }
}

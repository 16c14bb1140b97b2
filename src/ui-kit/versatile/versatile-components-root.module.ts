/*
 * Binds the chosen configuration and the service that reads it to the injector that imports the
 * result of forRoot.
 */
import { type ModuleWithProviders, NgModule } from '@angular/core';
import { VersatileComponentsConfigurationService } from './versatile-components-configuration.service';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  type VersatileComponentsConfiguration,
} from './versatile-components-configuration.token';

/** Chooses the look of the whole app. Imported once, at the root. */
@NgModule()
export class VersatileComponentsRootModule {
  /**
   * Importing the bare class provides neither, and the service has no providedIn, so it has to
   * come from these providers or be listed by hand.
   */
  static forRoot(configuration: VersatileComponentsConfiguration): ModuleWithProviders<VersatileComponentsRootModule> {
    return {
      ngModule: VersatileComponentsRootModule,
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: configuration },
        VersatileComponentsConfigurationService,
      ],
    };
  }
}

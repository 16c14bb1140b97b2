import { type ModuleWithProviders, NgModule } from '@angular/core';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { PreferencesKeyValueStorageService } from './preferences-key-value-storage.service';

@NgModule()
export class KeyValueStorageModule {
  static forRoot(): ModuleWithProviders<KeyValueStorageModule> {
    return {
      ngModule: KeyValueStorageModule,
      providers: [{ provide: KeyValueStorageService, useExisting: PreferencesKeyValueStorageService }],
    };
  }
}

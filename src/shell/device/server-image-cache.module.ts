import { type ModuleWithProviders, NgModule } from '@angular/core';
import { ServerImageCacheService } from '@core/platform/server-image-cache.service';
import { FileSystemServerImageCacheService } from './file-system-server-image-cache.service';

@NgModule()
export class ServerImageCacheModule {
  static forRoot(): ModuleWithProviders<ServerImageCacheModule> {
    return {
      ngModule: ServerImageCacheModule,
      providers: [{ provide: ServerImageCacheService, useExisting: FileSystemServerImageCacheService }],
    };
  }
}

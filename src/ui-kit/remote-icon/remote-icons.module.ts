/*
 * Binds the abstract RemoteIconPathService to the implementation that caches; importing the module
 * without forRoot() binds nothing.
 */
import { type ModuleWithProviders, NgModule } from '@angular/core';
import { CachedRemoteIconPathService } from './cached-remote-icon-path.service';
import { RemoteIconPathService } from './remote-icon-path.service';

@NgModule()
export class RemoteIconsModule {
  /**
   * Icons share requests through a map in the service instance, so those that are to share need
   * the same one.
   */
  static forRoot(): ModuleWithProviders<RemoteIconsModule> {
    return {
      ngModule: RemoteIconsModule,
      providers: [{ provide: RemoteIconPathService, useClass: CachedRemoteIconPathService }],
    };
  }
}

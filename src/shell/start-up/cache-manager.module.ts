import { type ModuleWithProviders, NgModule } from '@angular/core';
import { TarnfoldMemberAppCacheManagerService } from './tarnfold-member-app-cache-manager.service';

@NgModule()
export class CacheManagerModule {
  static forRoot(): ModuleWithProviders<CacheManagerModule> {
    return { ngModule: CacheManagerModule, providers: [TarnfoldMemberAppCacheManagerService] };
  }
}

import { NgModule } from '@angular/core';
import { LinkResolverApiService } from './link-resolver-api.service';

@NgModule({ providers: [LinkResolverApiService] })
export class LinkResolverModule {}

import { NgModule } from '@angular/core';
import { BannersApiModule } from '@core/api/banners-api.module';
import { BannerComponent } from './banner.component';

/** What a page imports to show banners. */
@NgModule({ imports: [BannersApiModule, BannerComponent], exports: [BannerComponent] })
export class BannerModule {}

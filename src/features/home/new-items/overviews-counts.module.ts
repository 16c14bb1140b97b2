import { NgModule } from '@angular/core';
import { OverviewsApiService } from './overviews-api.service';
import { OverviewsCountsService } from './overviews-counts.service';

/** Provided once for the whole club, so that all badges agree. */
@NgModule({ providers: [OverviewsApiService, OverviewsCountsService] })
export class OverviewsCountsModule {}

import { NgModule } from '@angular/core';
import { OverviewsCountsService } from './overviews-counts.service';

/** Provided once for the whole club, so that all badges agree. */
@NgModule({ providers: [OverviewsCountsService] })
export class OverviewsCountsModule {}

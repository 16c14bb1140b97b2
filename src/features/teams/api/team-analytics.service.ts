import { Injectable, NgModule } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { TeamAnalytics } from '../records/team-analytics';

@Injectable()
export class TeamAnalyticsService extends ReadApiService<TeamAnalytics> {
  static readonly endpoint = 'analytics/teams';

  readonly endpoint = TeamAnalyticsService.endpoint;
  readonly model = TeamAnalytics;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}

@NgModule({ providers: [TeamAnalyticsService] })
export class TeamAnalyticsModule {}

import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { ActivityLog } from '../records/activity-log';

/** What happened to the records of the signed-in member. */
@Injectable()
export class ActivityLogsApiService extends ReadApiService<ActivityLog> {
  readonly endpoint = 'activity-log';
  readonly model = ActivityLog;
}

import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { ActivityLog } from '../records/activity-log';

/** What happened to any record of the club. */
@Injectable()
export class ManagementActivityLogsApiService extends CrudApiService<ActivityLog> {
  readonly endpoint = 'management/activity-log';
  readonly model = ActivityLog;
}

import { NgModule, inject } from '@angular/core';
import { map } from 'rxjs';
import { AuthService } from '@session/auth.service';
import { ActivityLogsApiService } from '../api/activity-logs-api.service';
import { ManagementActivityLogsApiService } from '../api/management-activity-logs-api.service';
import { ActivityLogDetailService } from './activity-log-detail.service';
import {
  ACTIVITY_LOGS_MODULE_CONFIGURATION,
  type ActivityLogsModuleConfiguration,
  ActivityLogsEndpointType,
  ActivityLogsViewMode,
} from './activity-logs-module-configuration.token';
import { ActivityLogsOpenDialogService } from './activity-logs-open-dialog.service';

/** Administrators of the platform see more of each entry. */
function configureLogs(): ActivityLogsModuleConfiguration {
  const { currentSession$ } = inject(AuthService);
  const { extended, standard } = ActivityLogsViewMode;
  return {
    endpointType: ActivityLogsEndpointType.management,
    viewMode$: currentSession$.pipe(map((session) => (session?.user?.is_admin ? extended : standard))),
  };
}

@NgModule({
  providers: [
    ActivityLogsApiService,
    ManagementActivityLogsApiService,
    ActivityLogDetailService,
    ActivityLogsOpenDialogService,
    { provide: ACTIVITY_LOGS_MODULE_CONFIGURATION, useFactory: configureLogs },
  ],
})
export class ActivityLogsModule {}

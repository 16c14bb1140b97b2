import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

export enum ActivityLogsEndpointType {
  management = 0,
  general = 1,
}

export enum ActivityLogsViewMode {
  standard = 0,
  /** With numbers of records and the details of each entry. */
  extended = 1,
}

export interface ActivityLogsModuleConfiguration {
  endpointType: ActivityLogsEndpointType;
  viewMode$: Observable<ActivityLogsViewMode>;
}

export const ACTIVITY_LOGS_MODULE_CONFIGURATION = new InjectionToken<ActivityLogsModuleConfiguration>(
  'ACTIVITY_LOGS_MODULE_CONFIGURATION',
);

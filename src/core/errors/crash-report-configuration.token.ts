import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';
import type { CrashReportUserData } from './crash-report-user-data';

export interface CrashReportConfiguration {
  provideUserData?: () => Observable<CrashReportUserData>;
}

export const CRASH_REPORT_CONFIGURATION = new InjectionToken<CrashReportConfiguration>('CRASH_REPORT_CONFIGURATION');

import type * as crashReportClient from './crash-report-client';
import type { CrashReportSettings } from './crash-report-settings';

type CrashReportClient = typeof crashReportClient;

let client: Promise<CrashReportClient> | undefined;

/** Starts the crash-reporting client, which loads beside the app and not before it. */
export function initializeCrashReporting(settings: CrashReportSettings): void {
  if (!settings.isEnabled) return;
  client = import('./crash-report-client').then((loaded) => {
    loaded.startCrashReports(settings);
    return loaded;
  });
}

export async function getCrashReportClient(): Promise<CrashReportClient> {
  if (!client) throw new Error('Crash reporting has not been initialized.');
  return client;
}

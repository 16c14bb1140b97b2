import type * as crashReportClient from './crash-report-client';
import type { CrashReportSettings } from './crash-report-settings';

type CrashReportClient = typeof crashReportClient;

/** Milliseconds that the first screen has for itself; the client is larger than many a page. */
const HEAD_START = 3000;

let loadClient: (() => Promise<CrashReportClient>) | undefined;

/** The crash-reporting client starts with the first error, or once the app has settled. */
export function initializeCrashReporting(settings: CrashReportSettings): void {
  if (!settings.isEnabled) return;
  let client: Promise<CrashReportClient> | undefined;
  loadClient = () => (client ??= startClient(settings));
  setTimeout(loadClient, HEAD_START);
}

export async function getCrashReportClient(): Promise<CrashReportClient> {
  if (!loadClient) throw new Error('Crash reporting has not been initialized.');
  return loadClient();
}

async function startClient(settings: CrashReportSettings): Promise<CrashReportClient> {
  const client = await import('./crash-report-client');
  client.startCrashReports(settings);
  return client;
}

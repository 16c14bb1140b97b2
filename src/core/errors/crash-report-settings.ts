/** Where a build sends its crash reports, and how it signs them. */
export interface CrashReportSettings {
  /** The address of the crash-reporting endpoint with its public key. */
  dsn: string;
  release: string;
  environment: string;
  isEnabled: boolean;
  appName: string;
}

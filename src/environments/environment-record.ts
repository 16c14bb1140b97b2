import type { CrashReportSettings } from '@core/errors/crash-report-settings';

/** Everything that differs between builds. */
export interface EnvironmentRecord {
  production: boolean;
  /** The default gateway. */
  gatewayApiUrl: string;
  gatewayServerUrl: string;
  /** 26 digits and capital letters. */
  appId: string;
  /** The site key with which forms prove that a person fills them in. */
  recaptchaV3ApiKey: string;
  /** The script of the service that tells people from robots. */
  captchaScriptUrl: string;
  crashReportSettings: CrashReportSettings;
  /** Where pictures lie that are too many to ship with the app. */
  remoteAssetsUrl: string;
  /** Answers with another `Server` header don't come from the gateway. */
  supportedServerHeaders: readonly string[];
  /** Shows missing translations instead of another language's text. */
  traceEmptyTranslations?: boolean;
}

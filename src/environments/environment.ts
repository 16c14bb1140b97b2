import type { GatewayEnvironments } from '@core/environment/gateway-api-environments.token';
import { appVersion } from './app-version';
import type { EnvironmentRecord } from './environment-record';
import { gatewayAddresses } from './gateway-addresses';
import { captchaSettings, platformSettings as settings, supportedServerHeaders } from './platform-settings';

export const environment: EnvironmentRecord = {
  production: true,
  gatewayApiUrl: `${settings.productionGateway}/api/v2/`,
  gatewayServerUrl: `${settings.productionGateway}/server`,
  appId: settings.appId,
  recaptchaV3ApiKey: settings.recaptchaV3ApiKey,
  captchaScriptUrl: captchaSettings.scriptUrl,
  crashReportSettings: {
    dsn: settings.crashReports,
    release: appVersion.namedFullVersion,
    environment: 'production',
    isEnabled: true,
    appName: 'QorApp',
  },
  remoteAssetsUrl: `${settings.remoteAssets}/tarnfold-static-assets/production`,
  supportedServerHeaders,
};

export const GATEWAY_ENVIRONMENTS: GatewayEnvironments = {
  staging: gatewayAddresses(settings.stagingGateway),
  production: gatewayAddresses(settings.productionGateway),
  development: gatewayAddresses(settings.developmentGateway),
};

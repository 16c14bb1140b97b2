import type { GatewayEnvironments } from '@core/environment/gateway-api-environments.token';
import { appVersion } from './app-version';
import { captchaSettings } from './captcha-settings';
import type { EnvironmentRecord } from './environment-record';
import { gatewayAddresses } from './gateway-addresses';
import { supportedServerHeaders } from './supported-server-headers';

/** The settings of your platform. Put its hosts, keys and ids here; nothing else names them. */
const settings = {
  productionGateway: 'https://gateway.example.com',
  stagingGateway: 'https://gateway.staging.example.com',
  developmentGateway: 'https://gateway.development.example.com',
  remoteAssets: 'https://assets.example.com',
  appId: '00000000000000000000000000',
  recaptchaV3ApiKey: 'exampleSiteKey00000000000000000000000000',
  crashReports: 'https://00000000000000000000000000000000@crashes.example.com/7',
};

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

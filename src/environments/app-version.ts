import { AppVersion } from '@core/environment/app-version';
import { name, version } from '../../package.json';

export const appVersion = new AppVersion(version, name);

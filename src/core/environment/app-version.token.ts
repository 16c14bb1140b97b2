import { InjectionToken } from '@angular/core';
import type { AppVersion } from './app-version';

export const APP_VERSION = new InjectionToken<AppVersion>(
  'Defines current version of application. Should follow Semantic Versioning 2.0.0.',
);

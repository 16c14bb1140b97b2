import { InjectionToken } from '@angular/core';

export interface ApiServicesConfiguration {
  /** Sends every change twice, to try how the gateway bears it. */
  isMockRequestsDuplicatingEnabled: boolean;
}

export const API_SERVICES_CONFIGURATION = new InjectionToken<ApiServicesConfiguration>('API_SERVICES_CONFIGURATION');

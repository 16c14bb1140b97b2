import { InjectionToken } from '@angular/core';
import type { ApiAddresses } from '@core/api/api-environment.token';
import type { ApiEnvironmentType } from '@core/api/api-environment-type';

export type GatewayEnvironments = Readonly<Record<ApiEnvironmentType, ApiAddresses>>;

/** The gateways by the environment type that a club is stored with. */
export const GATEWAY_API_ENVIRONMENTS = new InjectionToken<GatewayEnvironments>('GATEWAY_API_ENVIRONMENTS');

import { InjectionToken } from '@angular/core';
import type { ApiAddresses } from '@core/api/api-environment.token';

/** The default gateway: it serves what belongs to no club yet, and clubs that name no environment. */
export const GATEWAY_API_ENVIRONMENT = new InjectionToken<ApiAddresses>('GATEWAY_API_ENVIRONMENT');

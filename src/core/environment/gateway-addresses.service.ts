import { Injectable, inject } from '@angular/core';
import type { ApiAddresses } from '@core/api/api-environment.token';
import { GATEWAY_API_ENVIRONMENT } from './gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from './gateway-api-environments.token';

/** Knows which gateway serves a club. */
@Injectable({ providedIn: 'root' })
export class GatewayAddressesService {
  private readonly defaultGateway = inject(GATEWAY_API_ENVIRONMENT);
  private readonly gateways = new Map(Object.entries(inject(GATEWAY_API_ENVIRONMENTS)));

  /** The gateway of an environment type; without a type, or with an unknown one, the default gateway. */
  getByType(type?: string | null): ApiAddresses {
    return this.gateways.get(type ?? '') ?? this.defaultGateway;
  }

  isGatewayUrl(url: string): boolean {
    return [...this.gateways.values()].some(({ apiUrl, serverUrl }) => url.includes(apiUrl) || url.includes(serverUrl));
  }
}

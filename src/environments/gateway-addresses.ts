import type { ApiAddresses } from '@core/api/api-environment.token';

/** The addresses of the gateway on a host such as "https://gateway.example.com". */
export function gatewayAddresses(host: string): ApiAddresses {
  return { apiUrl: `${host}/api/v2/`, serverUrl: `${host}/server/` };
}

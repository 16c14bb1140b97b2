import type { HttpRequest } from '@angular/common/http';
import type { ApiAddresses } from '@core/api/api-environment.token';
import { TRUSTED_API_REQUEST_PREFIX } from '@core/http/trusted-api-request-prefix';

type AddressedRequest = Pick<HttpRequest<unknown>, 'url'>;

export function isTrustedApiRequestUrl(url: string): boolean {
  return url.startsWith(TRUSTED_API_REQUEST_PREFIX);
}

export function stripTrustedApiRequestPrefix(url: string): string {
  return isTrustedApiRequestUrl(url) ? url.slice(TRUSTED_API_REQUEST_PREFIX.length) : url;
}

export function isApiUrlRequest({ url }: AddressedRequest, { apiUrl }: ApiAddresses): boolean {
  return url.includes(apiUrl) || isTrustedApiRequestUrl(url);
}

export function isServerUrlRequest({ url }: AddressedRequest, { serverUrl }: ApiAddresses): boolean {
  return url.includes(serverUrl) || isTrustedApiRequestUrl(url);
}

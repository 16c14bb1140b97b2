import { joinUrl } from '@core/lib/join-url';
import { ApiEnvironment } from './api-environment';
import type { ClubIdentifiers } from './club-reference';

const API_PATH = '/api/v2';
const SERVER_PATH = '/server';

/** The environment of every pairing made today: relative addresses, which the gateway of its type completes. */
export function buildIdentifiersApiEnvironment({ clubId, clubUUID, environmentType }: ClubIdentifiers): ApiEnvironment {
  return new ApiEnvironment({ apiUrl: API_PATH, serverUrl: SERVER_PATH, environmentType, clubUUID, clubId });
}

/** The environment of a club's own web address. */
export function buildApiEnvironment(baseUrl?: string | null): ApiEnvironment {
  const under = (path: string) => (baseUrl ? joinUrl(baseUrl, path) : path);
  return new ApiEnvironment({ apiUrl: under(API_PATH), serverUrl: under(SERVER_PATH) });
}

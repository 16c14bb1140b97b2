import type { ApiAddresses } from '@core/api/api-environment.token';

/**
 * Addresses of requests for a club that need not be the selected one, such as "QOR_CLUB_API_REQUEST=12/ab-cd:staging:/forms".
 * They name the club and its gateway's environment type; the interceptor chain turns them into the gateway's address.
 */
const API_PREFIX = 'QOR_CLUB_API_REQUEST=';
const SERVER_PREFIX = 'QOR_CLUB_SERVER_REQUEST=';
const FORMAT = new RegExp(`^(?:${API_PREFIX}|${SERVER_PREFIX})([\\dA-Za-z/.-]+):([A-Za-z]*):`);

/** The value of the `Club` header. */
export function clubPath(clubId: number, clubUUID: string): string {
  return `${clubId}/${clubUUID}`;
}

/** Provide it as `API_ENVIRONMENT` to the API services of a screen that works with this club. */
export function clubApiEnvironment(path: string, environmentType?: string | null): ApiAddresses {
  const club = `${path}:${environmentType ?? ''}:`;
  return { apiUrl: API_PREFIX + club, serverUrl: SERVER_PREFIX + club };
}

export function isClubApiRequest(url: string): boolean {
  return url.startsWith(API_PREFIX);
}

export function isClubServerRequest(url: string): boolean {
  return url.startsWith(SERVER_PREFIX);
}

export function clubPathOfRequest(url: string): string {
  return parse(url)[1];
}

export function environmentTypeOfRequest(url: string): string {
  return parse(url)[2];
}

export function stripClubProtocol(url: string): string {
  return url.replace(FORMAT, '');
}

function parse(url: string): RegExpExecArray {
  const parts = FORMAT.exec(url);
  if (!parts) throw new Error(`The url '${url}' is not ClubProtocolRequest`);
  return parts;
}

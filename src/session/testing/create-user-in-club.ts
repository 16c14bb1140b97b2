import { UserInClub } from '@session/records/user-in-club';
import { createToken } from './create-token';

export const CLUB = { id: 12, uuid: 'club-a', name: 'Rovers', domain_name: 'rovers.localhost' };

const API_ENVIRONMENT = {
  apiUrl: '/api/v2',
  serverUrl: '/server',
  clubId: CLUB.id,
  clubUUID: CLUB.uuid,
  environmentType: 'staging',
};

/** Ann, user 7, acting as member 71; her session at the gateway is 700. */
export function createUserInClub(changes: Record<string, unknown> = {}): UserInClub {
  return new UserInClub({
    club: CLUB,
    apiEnvironment: API_ENVIRONMENT,
    user: { id: 7, email: 'ann@example.org' },
    refresh_token: { token: createToken({ jti: 700, sub: 7 }) },
    access_token: { token: createToken({ jti: 701, sub: 7, mid: 71 }) },
    member_id: 71,
    ...changes,
  });
}

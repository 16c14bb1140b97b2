import { type DemoGateway, HILLTOP, RIVERSIDE } from './demo-gateway.ts';

/** The people of the demo clubs whom journeys follow. */
export const PEOPLE = {
  ann: { id: 7, email: 'ann@example.org', memberId: 71, clubId: RIVERSIDE },
  bob: { id: 8, email: 'bob@example.org', memberId: 81, clubId: RIVERSIDE },
  max: { id: 10, email: 'max@example.org', memberId: 101, clubId: RIVERSIDE },
  eve: { id: 9, email: 'eve@example.org', memberId: 91, clubId: HILLTOP },
};
export type Person = keyof typeof PEOPLE;

/** As the app's plugins name their entries in a browser. */
const PREFERENCES = 'CapacitorStorage.';
const SECURE = 'qor.local.secure.storage::ClubManager::AuthTokensSecureStorageService::';

export interface Login {
  person: Person;
  /** The member to act for; null before one is chosen. */
  memberId?: number | null;
}

interface StoringPage {
  goto: (url: string) => Promise<unknown>;
  evaluate: (store: (all: Record<string, string>) => void, entries: Record<string, string>) => Promise<unknown>;
}

/**
 * Puts logins into the phone's storage as if these people had signed in before; the first one is opened at the next
 * start. The phone must not have opened the app yet.
 */
export async function storeLogins(page: StoringPage, gateway: DemoGateway, logins: readonly Login[]): Promise<void> {
  const entries: Record<string, string> = { [`${PREFERENCES}ClubManager::MigrationVersion`]: '4' };
  const storedClubs: Record<string, { users: Record<string, unknown> }> = {};
  for (const { person, memberId: chosen } of logins) {
    const { id, email, clubId, memberId: first } = PEOPLE[person];
    const memberId = chosen === undefined ? first : chosen;
    const tokens = gateway.tokensFor(id, memberId, clubId);
    const { uuid } = gateway.club(clubId);
    storedClubs[uuid] ??= pairedClub(gateway, clubId);
    storedClubs[uuid].users[id] = {
      id,
      email,
      refreshTokenKey: `refresh-${person}`,
      ...(tokens.access_token && { accessTokenKey: `access-${person}` }),
      member_id: memberId,
    };
    entries[`${SECURE}refresh-${person}`] = tokens.refresh_token;
    if (tokens.access_token) entries[`${SECURE}access-${person}`] = tokens.access_token;
    entries[`${PREFERENCES}ClubManager::LatestUserInClubId`] ??= JSON.stringify({
      clubUUID: uuid,
      userId: id,
      memberId,
    });
  }
  entries[`${PREFERENCES}ClubManager::StoredClubs`] = JSON.stringify(storedClubs);
  // Any address of the same origin will do; this one doesn't start the app.
  await page.goto(`${gateway.url}/server/captcha.js`);
  await page.evaluate(
    (all) => Object.entries(all).forEach(([key, value]) => localStorage.setItem(key, value)),
    entries,
  );
}

/** A club that the phone is paired with, without logins. */
function pairedClub(gateway: DemoGateway, clubId: number) {
  const { id, uuid, domain_name, name, ui_settings, environment } = gateway.club(clubId);
  return {
    club: { uuid, id, domain_name, name, ui_settings },
    apiEnvironment: {
      apiUrl: '/api/v2',
      serverUrl: '/server',
      clubId: id,
      clubUUID: uuid,
      environmentType: environment,
    },
    users: {},
  };
}

import { Club } from '@core/records/club';
import { createToken } from '@session/testing/create-token';
import { createUserInClub } from '@session/testing/create-user-in-club';
import { buildApiEnvironment } from './build-api-environment';
import { isIdentifiersApiEnvironment } from './club-reference';
import { createUsedClubFromEssentialData } from './create-used-club-from-essential-data';
import { toStoredUser } from './to-stored-user';
import { toUserInClub } from './to-user-in-club';
import { UserInClubToken } from './user-in-club-token';
import { UserSession } from './user-session';

describe('a login and its club', () => {
  const login = createUserInClub();

  it('is the same login with another member', () => {
    const { clubUUID, userId } = login.id;
    expect(login.doesMatchId({ clubUUID, userId })).toBe(true);
    expect(login.doesMatchUserInClubMemberId({ clubUUID, userId, memberId: 72 })).toBe(false);
    const undecided = createUserInClub({ member_id: null });
    expect(undecided.doesMatchUserInClubMemberId({ clubUUID, userId })).toBe(true);
  });

  it('comes back from its stored form, and shows no token in its JSON', () => {
    expect(toUserInClub(toStoredUser(login), login)).toEqual(login);
    expect(JSON.stringify([login, toStoredUser(login).inCreateFormat])).not.toContain(login.refresh_token?.token);
  });

  it('remembers of a club what names, reaches and colours it', () => {
    const color_scheme = { light: { primary: { base: '#ff0000', contrast: '#ffffff' } } };
    const clubEssentialData = new Club({
      id: 12,
      uuid: 'club-a',
      name: 'Rovers',
      name_extra: 'Juniors',
      domain_name: 'rovers.localhost',
      contact_email: 'office@example.org',
      ui_settings: { color_scheme },
    });
    const club = createUsedClubFromEssentialData({ clubId: 12, clubUUID: 'club-a', clubEssentialData });
    expect(club.club.fullName).toBe('Rovers Juniors');
    const stored = JSON.parse(JSON.stringify(club)).club;
    expect(Object.keys(stored)).toEqual(['uuid', 'id', 'domain_name', 'name', 'ui_settings']);
    expect(stored.ui_settings.color_scheme).toMatchObject(color_scheme);
  });

  it('knows by its environment how to reach a club', () => {
    expect(buildApiEnvironment('https://rovers.localhost/')).toMatchObject({
      apiUrl: 'https://rovers.localhost/api/v2',
      serverUrl: 'https://rovers.localhost/server',
    });
    expect(isIdentifiersApiEnvironment({ clubId: 0, clubUUID: 'club-a' })).toBe(false);
    expect(isIdentifiersApiEnvironment(login.apiEnvironment)).toBe(true);
  });

  it('reads sessions from tokens, and nothing from other texts', () => {
    const token = createToken({ jti: 700, sub: 7, mid: '12', exp: 1_700_000_000.9 });
    expect(new UserInClubToken({ token }).session).toMatchObject({
      id: 700,
      user_id: 7,
      member_id: 12,
      expiration_at: new Date(1_700_000_000_000),
    });
    for (const text of [null, '', 'no token', 'a.b.c']) expect(UserSession.createFromJWT(text)).toBeNull();
  });
});

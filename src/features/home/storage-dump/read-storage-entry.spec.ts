import { readStorageEntry } from './read-storage-entry';

describe('readStorageEntry', () => {
  const login = { id: 7, email: 'ann@example.org', member_id: 71, access_token: 'secret', refresh_token: 'secret' };

  it.each<[string, string | null, unknown]>([
    ['nothing', null, null],
    ['a number', '4', 4],
    ['a text that is no JSON', 'cs', 'cs'],
    [
      'tokens in a list in a stored club',
      JSON.stringify({ clubs: [{ users: [login] }] }),
      { clubs: [{ users: [{ ...login, access_token: '[***]', refresh_token: '[***]' }] }] },
    ],
  ])('shows %s', (_, value, shown) =>
    expect(readStorageEntry({ key: 'ClubManager::StoredClubs', value })).toEqual({
      key: 'ClubManager::StoredClubs',
      value: shown,
    }),
  );
});

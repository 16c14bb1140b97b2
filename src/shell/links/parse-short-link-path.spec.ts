import { buildShortLinkPath, type ShortLinkContent } from './build-short-link-path';
import { parseShortLinkPath } from './parse-short-link-path';
import { resolveShortLinkRoute } from './resolve-short-link-route';
import { SHORT_LINK_ACTION_ROUTES } from './short-link-action';
import { shortLinkChecksum, shortLinkScrambler } from './short-link-codec';

const CLUB = { clubUUID: '5f0c9a52-1d0e-4c5c-9f07-2f3f1f7c2a10', clubId: 12 };

const write = (content: Partial<ShortLinkContent>) =>
  buildShortLinkPath(
    { ...CLUB, actionId: 'gpd', params: [55], ...content },
    { scrambler: shortLinkScrambler, checksum: shortLinkChecksum },
  );
const scrambled = (text: string) => `/1${shortLinkScrambler.encode(text)}`;
const parse = (path: string) => parseShortLinkPath(path, SHORT_LINK_ACTION_ROUTES);
const routeOf = (path: string) => resolveShortLinkRoute(parse(path).action);

describe('short links', () => {
  it('say whom they are for and what they open', () => {
    expect(parse(write({ userId: 7, memberId: 72, origin: 'mail-9' }))).toEqual({
      ...CLUB,
      userId: 7,
      memberId: 72,
      action: {
        id: 'gpd',
        value: '/in-club/profile-settings/payments/:paymentId',
        params: [{ variableName: 'paymentId', value: '55' }],
      },
      origin: { type: 'mail', typeIdentifier: '9' },
    });
    expect(parse(write({}))).toMatchObject({ userId: undefined, memberId: undefined, origin: undefined });
  });

  it.each([
    ['gbpd', [5, 9], '/in-club/teams/5/posts/9'],
    ['gpsc', [55, 'a b'], '/in-club/profile-settings/payments/55?payment-service-request=a+b'],
    ['pmic', ['tok3n', '0123'], `/invitation/tok3n?pin=0123&clubId=12&clubUUID=${CLUB.clubUUID}`],
    ['gsri', [], '/in-club/profile-settings/secretariat-requests'],
    ['pcc', ['a\\b?c#d'], '/in-club/consent-verification/a%5Cb%3Fc%23d'],
    ['pcc', ['$&:token'], '/in-club/consent-verification/%24%26%3Atoken'],
  ])('lead to the page of "%s" with %o', (actionId, params, route) => {
    expect(routeOf(write({ actionId, params }))).toBe(route);
  });

  it('never climb out of their route', () => {
    expect(() => routeOf(write({ actionId: 'pcc', params: ['..'] }))).toThrow('Unexpected path segment ".."');
  });

  it('survive escaped slashes, but only in capitals', () => {
    const paths = Array.from({ length: 100 }, (_, userId) => write({ userId }));
    const path = paths.find((candidate) => candidate.lastIndexOf('/') > 0) as string;
    const escaped = path[0] + path.slice(1).replaceAll('/', '%2F');
    expect(parse(escaped)).toEqual(parse(path));
    expect(() => parse(escaped.replaceAll('%2F', '%2f'))).toThrow();
  });

  const linkString = 'uuid/12/72-7/-/gpd/55';
  it.each([
    ['x1abc', 'Slash validation failed for "x".'],
    ['/2abc', 'Unsupported version "2".'],
    ['/1', 'Incorrect path "".'],
    [scrambled(`1234567/${linkString}`), 'Incorrect checksum "1234567".'],
    [scrambled('12345678/uuid/12/72-7'), 'Link string value have unsupported length "uuid/12/72-7".'],
    [scrambled(`00000000/${linkString}`), 'Invalid checksum.'],
    [scrambled(`${shortLinkChecksum.hash(linkString).toUpperCase()}/${linkString}`), 'Invalid checksum.'],
    [write({ actionId: 'toString' }), 'Unknown action "toString".'],
    [write({ actionId: 'gsri', params: ['1'] }), 'Unexpected params count "1".'],
    [write({ actionId: 'gbpd', params: [5, ''] }), 'Unexpected empty param on position "1".'],
  ])('refuse %s', (path, message) => {
    expect(() => parse(path)).toThrow(message);
  });
});

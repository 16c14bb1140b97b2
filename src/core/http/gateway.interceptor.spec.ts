import { ChainTesting } from './testing/chain-testing';
import { clubApiEnvironment } from './club-protocol-request';

describe('GatewayInterceptor', () => {
  const other = clubApiEnvironment('34/ef-01', 'staging');

  it.each([
    ['a selected club', '/api/v2/seasons/5', 'https://production.test/api/v2/seasons/5', '12/ab-cd'],
    ['its server path', '/server/images/7', 'https://production.test/server/images/7', '12/ab-cd'],
    ['its absolute address', 'https://web.test/api/v2/a?b=1', 'https://production.test/api/v2/a?b=1', '12/ab-cd'],
    ['a named club', `${other.apiUrl}/seasons`, 'https://staging.test/api/v2/seasons', '34/ef-01'],
    ["a named club's server path", `${other.serverUrl}/logo`, 'https://staging.test/server/logo', '34/ef-01'],
    [
      'a named club of no known gateway',
      `${clubApiEnvironment('34/ef-01', 'elsewhere').apiUrl}/seasons`,
      'https://default.test/api/v2/seasons',
      '34/ef-01',
    ],
    [
      'a named club without a type',
      `${clubApiEnvironment('34/ef-01').apiUrl}/seasons`,
      'https://default.test/api/v2/seasons',
      '34/ef-01',
    ],
    ['a gateway', 'https://staging.test/api/v2/x', 'https://staging.test/api/v2/x', null],
    ['another host', 'https://elsewhere.test/x', 'https://elsewhere.test/x', null],
  ])('sends requests for %s to their gateway', async (_, url, gatewayUrl, club) => {
    const chain = await ChainTesting.create();
    chain.send('GET', url);
    const [{ request }] = chain.receive();
    expect(request.url).toBe(gatewayUrl);
    expect(request.headers.get('Club')).toBe(club);
  });

  it('leaves requests alone while no login is selected', async () => {
    const chain = await ChainTesting.create();
    chain.environment$.next(null);
    chain.send('GET', '/api/v2/seasons');
    expect(chain.receive()[0].request.url).toBe('/api/v2/seasons');
  });

  it('refuses a malformed address of a named club', async () => {
    const chain = await ChainTesting.create();
    const heard = chain.send('GET', 'QOR_CLUB_API_REQUEST=/seasons');
    expect(heard).toEqual([new Error("The url 'QOR_CLUB_API_REQUEST=/seasons' is not ClubProtocolRequest")]);
    expect(chain.receive()).toEqual([]);
  });
});

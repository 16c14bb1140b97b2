import { HttpErrorResponse, HttpEventType, type HttpInterceptor } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { NEVER, Subject, of, throwError } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { BadServerError } from '@core/errors/bad-server-error';
import { HttpError } from '@core/errors/http-error';
import { SILENCE_LIMIT } from './answer-limit.interceptor';
import type { BaseInterceptor } from './base-interceptor';
import { ChangesUnderWayInterceptor } from './changes-under-way.interceptor';
import { INTERCEPTOR_CHAIN } from './interceptor-chain';
import { QUIET_REQUEST_HEADERS } from './quiet-request';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from './skip-token-interceptor-headers';
import { ChainTesting } from './testing/chain-testing';

const FAILED = 'shared/labels.fail.val';
const EXPIRED = { type: 'ExpiredAccessToken', message: 'Expired' };
const LOGOUT = ['remove login', 'log out', 'open /login /in-club/events'];

describe('the interceptor chain', () => {
  it('introduces the app', async () => {
    const chain = await ChainTesting.create();
    chain.send('GET', '/api/v2/events');
    const { headers } = chain.receive()[0].request;
    expect(headers.get('App-ID')).toBe('APPID');
    expect(headers.get('X-Version')).toBe('tarnfold-member-app@24.50.1');
    expect(headers.get('Accept-Language')).toBe('cs');
    const [, product, device] = /^(\S+) \((\S+)\)$/.exec(headers.get('X-User-Agent') ?? '') ?? [];
    expect(product).toBe('TarnfoldApp/24.50.1');
    const text = new TextDecoder().decode(Uint8Array.from(atob(device), (char) => char.charCodeAt(0)));
    expect(text).toBe('ios,  ,  , WV@unknown, Zoë’s phone');
  });

  it('keeps its skip headers from the gateway, and leaves those of others', async () => {
    const chain = await ChainTesting.create();
    const owned = chainMembers().flatMap(({ interceptorName }) => interceptorName ?? []);
    const headers = Object.fromEntries([...owned, 'X-Skip-OfflineInterceptor'].map((name) => [name, name]));
    chain.send('GET', '/api/v2/events', { headers });
    const [{ request }] = chain.receive();
    expect(request.headers.keys().filter((name) => name.startsWith('X-Skip'))).toEqual(['X-Skip-OfflineInterceptor']);
    expect(request.headers.has('X-Version')).toBe(false);
  });

  it('can be told to leave refused tokens to the caller', async () => {
    await ChainTesting.create();
    const members = chainMembers().map(({ interceptorName }) => interceptorName);
    // The sixth and the ninth to nineteenth of the chain, whose first is not in this list.
    expect([members[4], ...members.slice(7, 18)]).toEqual(SKIP_TOKEN_INTERCEPTOR_HEADERS);
  });

  it.each([
    ['POST', '/api/v2/wishes', 201, true],
    ['POST', '/api/v2/wishes', 200, false],
    ['PUT', '/api/v2/wishes/1', 200, true],
    ['PATCH', '/api/v2/wishes/1', 202, true],
    ['DELETE', '/api/v2/wishes/1', 204, true],
    ['DELETE', '/api/v2/auth/sessions/1', 204, false],
    ['GET', '/api/v2/wishes', 200, false],
  ])('confirms changes: %s %s answered %i: %s', async (method, url, status, isConfirmed) => {
    const chain = await ChainTesting.create();
    chain.send(method, url);
    chain.answer(status);
    expect(chain.effects).toEqual(isConfirmed ? ['success shared/labels.success.val'] : []);
  });

  it.each([
    ['qor-tarnfold-backend', true],
    ['nginx, qor-tarnfold-backend', true],
    ['nginx', false],
    [null, false],
  ])('accepts answers of the server %s: %s', async (server, isAccepted) => {
    const chain = await ChainTesting.create(['nginx, qor-tarnfold-backend', 'qor-tarnfold-backend']);
    const heard = chain.send('GET', '/api/v2/events');
    chain.answer(200, {}, server ? { Server: server } : {});
    expect(heard).toEqual(isAccepted ? [{}, 'end'] : [new BadServerError()]);
    expect(chain.effects).toEqual(isAccepted ? [] : ['open /errors/bad-server-error']);
  });

  it('leaves a form alone when another server answers what it sends', async () => {
    const chain = await ChainTesting.create(['qor-tarnfold-backend']);
    chain.send('POST', '/api/v2/posts');
    chain.answer(200, {}, { Server: 'hotel' });
    expect(chain.effects).toEqual(['error shared.errors.pages/bad_server.val: shared.errors.pages/bad_server.desc']);
  });

  it.each([
    [400, null],
    [403, 'Unauthorized'],
    [404, null],
    [405, null],
    [409, null],
    [422, null],
    [423, null],
    [429, null],
    [500, null],
    [503, 'Maintenance'],
    [200, 'the page of another server'],
  ])('leaves the failure of a quiet request to its caller: %i %s', async (status, type) => {
    const chain = await ChainTesting.create(['qor-tarnfold-backend']);
    const heard = chain.send('GET', '/api/v2/images/1', { headers: ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS) });
    chain.answer(status, { type }, status === 200 ? {} : { Server: 'qor-tarnfold-backend' });
    expect(heard).toEqual([expect.objectContaining({ message: expect.any(String) as string })]);
    expect(chain.effects).toEqual([]);
  });

  it.each([
    [403, {}],
    [404, {}],
    [200, { Server: 'hotel' }],
  ])('opens nothing over the page that somebody has gone on to: %i %o', async (status, headers) => {
    const chain = await ChainTesting.create(['qor-tarnfold-backend']);
    const heard = chain.send('GET', '/api/v2/teams');
    chain.router.url = '/in-club/inbox';
    chain.answer(status, { type: 'Unauthorized' }, { Server: 'qor-tarnfold-backend', ...headers });
    expect(heard).toEqual([expect.objectContaining({ message: expect.any(String) as string })]);
    expect(chain.effects).toEqual([]);
  });

  it('lets a read fail when the gateway falls silent, and waits on for what becomes of a change', async () => {
    const chain = await ChainTesting.create();
    vi.useFakeTimers();
    const [read, slow, change] = [
      ['GET', 'a'],
      ['GET', 'slow'],
      ['POST', 'b'],
    ].map(([method, name]) => chain.send(method, `/api/v2/${name}`));
    vi.advanceTimersByTime(SILENCE_LIMIT - 1);
    chain.receive()[1].event({ type: HttpEventType.DownloadProgress, loaded: 1 });
    vi.advanceTimersByTime(1);
    expect(read).toEqual([expect.objectContaining({ status: 0 })]);
    expect([slow, change]).toEqual([[], []]);
  });

  describe('shows refusals', () => {
    it.each([
      [400, { message: 'No' }, '/api/v2/x', [`error ${FAILED}: No`, 'report *'], 'end'],
      [404, null, '/api/v2/x', ['open /errors/not-found'], 'end'],
      [404, null, '/api/v2/images/1', [], 'end'],
      [405, null, '/api/v2/x', [`error ${FAILED}: shared/labels.error.val`, 'report *'], 'end'],
      [409, { type: 'Conflict', message: 'Taken' }, '/api/v2/x', [`error ${FAILED}: Taken`], 'end'],
      [422, { type: 'LimitReached', message: 'Full' }, '/api/v2/x', ['error shared/labels.error.val: Full'], 'end'],
      [422, { type: 'Other', message: 'No' }, '/api/v2/x', ['error shared/labels.error.val: No'], HttpErrorResponse],
      [423, { message: 'Locked' }, '/api/v2/x', [`error ${FAILED}: Locked`], 'end'],
      [
        423,
        null,
        '/api/v2/x',
        ['error shared.errors/labels.delete_failed.title: shared.errors/labels.delete_failed.desc'],
        'end',
      ],
      [423, { type: 'Throttle', message: 'Wait' }, '/api/v2/auth/sessions', [], HttpErrorResponse],
      [429, null, '/api/v2/x', [], HttpErrorResponse],
      [500, null, '/api/v2/x', ['open /errors/server-error'], HttpError],
      [503, { type: 'Maintenance' }, '/api/v2/x', ['open /errors/maintenance'], HttpError],
      [503, null, '/api/v2/x', [], HttpErrorResponse],
      [401, { type: 'Unheard' }, '/api/v2/x', [], HttpErrorResponse],
      [401, { type: 'InvalidCredentials', message: 'Wrong' }, '/api/v2/x', ['error Wrong: '], ApiValidationError],
      [
        403,
        { type: 'Unauthorized' },
        '/api/v2/x',
        [`error ${FAILED}: modules.auth/labels.page_not_accessible.val`, 'report *', 'open /'],
        'end',
      ],
    ])('%i %j of %s', async (status, body, url, effects, outcome) => {
      const chain = await ChainTesting.create();
      const heard = chain.send('GET', url);
      chain.answer(status, body);
      expect(chain.effects.map((effect) => effect.replace(/^report .*/, 'report *'))).toEqual(effects);
      expect(heard).toEqual([typeof outcome === 'string' ? outcome : expect.any(outcome)]);
    });

    it.each([
      [500, { message: 'Out of order' }, 'error shared.errors.pages/server_error.val: Out of order'],
      [503, { type: 'Maintenance', message: 'Back soon' }, 'error shared.errors.pages/maintenance.val: Back soon'],
    ])('%i to a change, which leaves the page and its input alone', async (status, body, effect) => {
      const chain = await ChainTesting.create();
      const heard = ['POST', 'PUT', 'PATCH', 'DELETE'].map((method) => chain.send(method, '/api/v2/x'));
      chain.answer(status, body);
      expect(chain.effects).toEqual([effect, effect, effect, effect]);
      expect(heard.flat()).toEqual(Array(4).fill(expect.any(HttpError)));
    });

    it.each([
      [403, { type: 'Unauthorized', message: 'No' }, [`error ${FAILED}: No`, 'report *']],
      [404, { message: 'Gone' }, [`error ${FAILED}: Gone`]],
    ])('%i to a change, which opens no other page', async (status, body, effects) => {
      const chain = await ChainTesting.create();
      const heard = chain.send('PATCH', '/api/v2/x');
      chain.answer(status, body);
      expect(chain.effects.map((effect) => effect.replace(/^report .*/, 'report *'))).toEqual(effects);
      expect(heard).toEqual(['end']);
    });

    it('no deletion of what is gone', async () => {
      const chain = await ChainTesting.create(['qor-tarnfold-backend']);
      const heard = chain.send('DELETE', '/api/v2/x');
      chain.answer(404, null, { Server: 'qor-tarnfold-backend' });
      expect(heard).toEqual([null, 'end']);
      expect(chain.effects).toEqual([]);
    });

    it.each([
      [404, {}],
      [403, { type: 'Unauthorized' }],
      [500, {}],
    ])('%i to a read, over a form with words that are not saved', async (status, body) => {
      const chain = await ChainTesting.create();
      chain.hasUnsavedInput = true;
      const heard = chain.send('GET', '/api/v2/x');
      chain.answer(status, body);
      expect(chain.effects).toEqual([]);
      expect(heard).toEqual([expect.any(HttpErrorResponse)]);
    });

    it.each([
      ['POST', [`error ${FAILED}: modules.club_manager/hints.no_answer.val`]],
      ['GET', []],
    ])('a %s that nobody answers', async (method, effects) => {
      const chain = await ChainTesting.create();
      const heard = chain.send(method, '/api/v2/x');
      chain.receive().forEach((request) => request.error(new ProgressEvent('error')));
      expect(chain.effects).toEqual(effects);
      expect(heard).toEqual([expect.any(HttpErrorResponse)]);
    });

    it.each([
      [[{ field: 'name', message: 'Missing' }], [{ fieldPath: 'name', validationError: 'Missing' }]],
      [{ 'data.phone': 'Wrong' }, [{ fieldPath: 'data.phone', validationError: 'Wrong' }]],
      [undefined, []],
      [null, []],
    ])('at the fields of the form: %j', async (errors, invalidFields) => {
      const chain = await ChainTesting.create();
      const heard = chain.send('POST', '/api/v2/forms');
      chain.answer(422, { type: 'ValidationError', errors });
      expect(heard).toEqual([expect.objectContaining({ invalidFields })]);
      expect(chain.effects).toEqual([
        'error shared.forms/errors.validation_error.title: shared.forms/errors.validation_error.desc',
      ]);
    });
  });

  describe('when the access token has expired', () => {
    it('renews it once for all, then repeats each request once', async () => {
      const chain = await ChainTesting.create();
      const renewal$ = new Subject<void>();
      chain.renewal$ = renewal$;
      const heard = ['a', 'b', 'c'].map((name) => chain.send('POST', `/api/v2/${name}`, { body: { name } }));
      vi.useFakeTimers();
      for (const request of chain.receive()) {
        request.flush(EXPIRED, { status: 401, statusText: 'Unauthorized' });
        // However long the renewal takes, late refusals join it.
        vi.advanceTimersByTime(400);
      }
      chain.accessToken = 'new';
      renewal$.next();
      const repeated = chain.answer(200, { id: 1 });
      expect(repeated.map(({ request }) => [request.url, request.body, request.headers.get('Authorization')])).toEqual(
        ['a', 'b', 'c'].map((name) => [`https://production.test/api/v2/${name}`, { name }, 'Bearer new']),
      );
      expect(heard).toEqual(Array(3).fill([{ id: 1 }, 'end']));
      expect(chain.effects).toEqual(['renew token']);
    });

    it.each([
      [200, 1],
      [300, 2],
    ])('renews it %i ms after the last refusal, whatever the clock says: %i renewals', async (delay, renewals) => {
      const chain = await ChainTesting.create();
      vi.useFakeTimers();
      chain.send('GET', '/api/v2/a');
      chain.answer(401, EXPIRED);
      vi.advanceTimersByTime(delay);
      vi.setSystemTime(Date.now() - 3_600_000);
      chain.send('GET', '/api/v2/b');
      chain.receive().forEach((request) => {
        if (request.request.url.endsWith('b')) request.flush(EXPIRED, { status: 401, statusText: '' });
      });
      expect(chain.effects).toEqual(Array(renewals).fill('renew token'));
    });

    it('repeats a request that was sent with an older token, and renews only when that is refused too', async () => {
      const chain = await ChainTesting.create();
      chain.accessToken = 'new';
      const headers = { Authorization: 'Bearer old' };
      const heard = [chain.send('GET', '/api/v2/a', { headers }), chain.send('GET', '/api/v2/b', { headers })];
      chain.answer(401, EXPIRED);
      const [first, second] = chain.receive();
      expect(first.request.headers.get('Authorization')).toBe('Bearer new');
      first.flush({ id: 1 });
      expect(chain.effects).toEqual([]);

      second.flush(EXPIRED, { status: 401, statusText: 'Unauthorized' });
      chain.answer(200, { id: 2 });
      expect(chain.effects).toEqual(['renew token']);
      expect(heard).toEqual([
        [{ id: 1 }, 'end'],
        [{ id: 2 }, 'end'],
      ]);
    });

    it('logs out once when the repeated requests are refused too', async () => {
      const chain = await ChainTesting.create();
      const heard = [chain.send('GET', '/api/v2/a'), chain.send('GET', '/api/v2/b')];
      chain.answer(401, EXPIRED);
      chain.answer(401, EXPIRED);
      expect(chain.effects).toEqual(['renew token', `error ${FAILED}: Expired`, ...LOGOUT]);
      expect(heard).toEqual([['end'], ['end']]);
    });

    const refusal = new HttpErrorResponse({ status: 422 });
    const lostLine = new HttpErrorResponse({ status: 0 });
    const outage = new HttpError(new HttpErrorResponse({ status: 503 }));
    const memberIsGone = new Error('No latest used member.');
    it.each([
      ['refused', refusal, ['remove access_token', 'reload session', 'open /'], memberIsGone],
      ['without a connection', lostLine, [], lostLine],
      ['during maintenance', outage, [], outage],
    ])('gives up a renewal that is %s', async (_, failure, effects, outcome) => {
      const chain = await ChainTesting.create();
      chain.renewal$ = throwError(() => failure);
      const heard = [chain.send('GET', '/api/v2/a'), chain.send('GET', '/api/v2/b')];
      chain.answer(401, EXPIRED);
      expect(heard).toEqual(Array(2).fill([outcome]));
      expect(chain.effects).toEqual(['renew token', ...effects]);
      expect(chain.receive()).toEqual([]);
    });

    it('ends requests with a renewal that ends without a value', async () => {
      const chain = await ChainTesting.create();
      chain.renewal$ = of();
      const heard = chain.send('GET', '/api/v2/a');
      chain.answer(401, EXPIRED);
      expect(heard).toEqual(['end']);
      expect(chain.receive()).toEqual([]);
    });
  });

  describe('when the login is no longer good', () => {
    it.each([
      [401, 'ExpiredRefreshToken', LOGOUT],
      [401, 'InactiveSession', LOGOUT],
      [401, 'MissingToken', LOGOUT.slice(1)],
      [403, 'TokenMismatch', LOGOUT],
      [403, 'NoActiveMember', ['remove access_token', 'reload session', 'open /']],
    ])('%i %s is dealt with once', async (status, type, effects) => {
      const chain = await ChainTesting.create();
      const heard = ['a', 'b', 'c'].map((name) => chain.send('GET', `/api/v2/${name}`));
      chain.answer(status, { type, message: 'Gone' });
      expect(chain.effects.filter((effect) => !effect.startsWith('report'))).toEqual([
        `error ${FAILED}: Gone`,
        ...effects,
      ]);
      expect(heard).toEqual([['end'], ['end'], ['end']]);
    });

    it('joins all reasons in one logout', async () => {
      const chain = await ChainTesting.create();
      chain.logout$ = NEVER;
      chain.accessToken = chain.refreshToken = null;
      for (const type of ['InactiveUser', 'MissingToken', 'InvalidToken']) {
        chain.send('GET', '/api/v2/a');
        chain.answer(401, { type });
      }
      expect(chain.effects).toEqual([`error ${FAILED}: `, 'remove login', 'log out']);
    });

    it('keeps nobody waiting for the change that was refused with it', async () => {
      const chain = await ChainTesting.create();
      chain.logout$ = NEVER;
      chain.send('POST', '/api/v2/a');
      chain.answer(401, { type: 'ExpiredRefreshToken' });
      await expect(TestBed.inject(ChangesUnderWayInterceptor).whenAnswered()).resolves.toBeUndefined();
    });

    it('keeps nobody waiting for new tokens as for something that they have sent', async () => {
      const chain = await ChainTesting.create();
      chain.send('POST', '/api/v2/auth/tokens');
      await expect(TestBed.inject(ChangesUnderWayInterceptor).whenAnswered()).resolves.toBeUndefined();
    });

    it('keeps a login that had nothing to sign with', async () => {
      const chain = await ChainTesting.create();
      chain.accessToken = null;
      const heard = chain.send('GET', '/api/v2/a');
      chain.answer(401, { type: 'MissingToken' });
      expect(chain.effects).toEqual([]);
      expect(heard).toEqual(['end']);
    });
  });

  afterEach(() => vi.useRealTimers());
});

function chainMembers(): Partial<BaseInterceptor>[] {
  return INTERCEPTOR_CHAIN.map((member) => TestBed.inject<HttpInterceptor>(member) as Partial<BaseInterceptor>);
}

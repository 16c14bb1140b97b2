import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import type { StoredTokens } from '@session/records/stored-tokens';
import { createToken } from '@session/testing/create-token';
import { AuthModule } from './auth.module';
import { BrowserAuthService } from './browser-auth.service';
import { AUTH_TOKEN_COOKIE_NAMES } from './cookie-auth-tokens-storage';
import { CookieStoreService } from './cookie-store.service';

const LATEST_MEMBER = 'QOR_TARNFOLD_FRONTEND_LATEST_USED_MEMBER';
const refresh = createToken({ jti: 700, sub: 7 });
const access = createToken({ jti: 701, sub: 7, mid: 71 });
const member = { user: { id: 7 }, club: { id: 12 } };
const visitor = { club: { id: 12 } };

describe('BrowserAuthService', () => {
  const setUp = (stored: Record<string, string> = {}) => {
    const cookies = new Map(Object.entries(stored));
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        importProvidersFrom(AuthModule.forRoot()),
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
        { provide: AUTH_TOKEN_COOKIE_NAMES, useValue: { refresh_token: 'refresh', access_token: 'access' } },
        {
          provide: CookieStoreService,
          useValue: {
            get: (name: string) => cookies.get(name) ?? null,
            put: (name: string, value: string) => cookies.set(name, value),
            remove: (name: string) => cookies.delete(name),
          },
        },
      ],
    });
    const http = TestBed.inject(HttpTestingController);
    return {
      auth: TestBed.inject(BrowserAuthService),
      cookies,
      http,
      request: (url: string) => http.expectOne(`/api/v2/${url}`),
    };
  };

  it('renews the token of the member used last before it loads the first session', async () => {
    const { auth, cookies, request } = setUp({ refresh, [LATEST_MEMBER]: '71' });
    auth.init();
    const renewal = request('auth/tokens');
    expect(renewal.request.body).toEqual({ member_id: 71 });
    renewal.flush({ access_token: access });
    const session = request('auth/current');
    expect(session.request.headers.get('Authorization')).toBe(`Bearer ${access}`);
    session.flush(member);
    await firstValueFrom(auth.isInitialized$);
    expect(auth.currentSession$.value?.user?.id).toBe(7);
    expect(cookies.get('refresh')).toBe(refresh);
  });

  it('keeps the login when the first requests get no answer', async () => {
    const { auth, cookies, request } = setUp({ refresh, [LATEST_MEMBER]: '71' });
    auth.init();
    request('auth/tokens').error(new ProgressEvent('error'));
    request('auth/current').error(new ProgressEvent('error'));
    await firstValueFrom(auth.isInitialized$);
    expect(cookies.get('refresh')).toBe(refresh);
  });

  it('forgets tokens of which the gateway knows no user, and asks no further', () => {
    const { auth, cookies, http, request } = setUp({ refresh, access });
    auth.init();
    request('auth/current').flush(visitor);
    request('auth/sessions/700').flush(null);
    request('auth/current').flush(visitor);
    expect(cookies.size).toBe(0);
    http.verify();
  });

  it.each([
    ['another club', (check: TestRequest) => check.flush({ club: { id: 34, uuid: 'another' } })],
    ['nobody', (check: TestRequest) => check.error(new ProgressEvent('error'))],
    ['a gateway in trouble', (check: TestRequest) => check.flush({}, { status: 500, statusText: 'Broken' })],
  ])('keeps the session that stands when %s answers', async (_, answer) => {
    const { auth, cookies, request } = setUp({ refresh, access });
    auth.init();
    request('auth/current').flush(member);
    const given = firstValueFrom(auth.checkCurrentSession());
    answer(request('auth/current'));
    expect((await given)?.user?.id).toBe(7);
    expect(cookies.get('refresh')).toBe(refresh);
  });

  it('logs in with a one-time code', async () => {
    const { auth, cookies, request } = setUp();
    auth.init();
    request('auth/current').flush(visitor);
    const tokens = { refresh_token: { token: refresh }, access_token: { token: access } };
    const askForCode = () => of(tokens as unknown as StoredTokens);
    const login = firstValueFrom(auth.login('ann@example.org', 'secret', true, askForCode));
    const sent = request('auth/sessions');
    expect(sent.request.body).toMatchObject({ lifespan: 'long', member_id: null });
    sent.flush({ authentication_code: 'half' }, { status: 202, statusText: 'Accepted' });
    request('auth/current').flush(member);
    expect((await login)?.user?.id).toBe(7);
    expect(Object.fromEntries(cookies)).toEqual({ refresh, access, [LATEST_MEMBER]: '71' });
  });

  it('leaves the stored tokens alone when nobody can ask for the code', async () => {
    const { auth, cookies, request } = setUp({ refresh, access });
    const login = firstValueFrom(auth.login('bob@example.org', 'secret'));
    request('auth/sessions').flush({}, { status: 202, statusText: 'Accepted' });
    await expect(login).rejects.toThrow('You must provide an OTP consumer to use this feature');
    expect(cookies.get('refresh')).toBe(refresh);
  });
});

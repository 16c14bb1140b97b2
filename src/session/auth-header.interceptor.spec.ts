import { HTTP_INTERCEPTORS, HttpClient, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NEVER, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { BaseAuthService } from '@core/platform/base-auth.service';
import { AuthHeaderInterceptor } from './auth-header.interceptor';

const SKIP = 'X-Skip-AuthInterceptor';
const addresses = { apiUrl: '/api/v2', serverUrl: '/server' };

describe('AuthHeaderInterceptor', () => {
  interface Case {
    name: string;
    url?: string;
    headers?: Record<string, string>;
    isLoggedIn?: boolean;
    isBeforeSelection?: boolean;
    sent: { url?: string; authorization: string | null };
  }
  const cases: Case[] = [
    { name: 'signs API requests', sent: { authorization: 'Bearer access' } },
    { name: 'leaves pictures and files alone', url: '/server/images/7', sent: { authorization: null } },
    { name: 'keeps a signature', headers: { Authorization: 'Bearer own' }, sent: { authorization: 'Bearer own' } },
    { name: 'lets marked requests pass', headers: { [SKIP]: SKIP }, sent: { authorization: null } },
    { name: 'has nothing to sign with without a login', isLoggedIn: false, sent: { authorization: null } },
    { name: 'does not wait for the first selection', isBeforeSelection: true, sent: { authorization: null } },
    {
      name: 'signs trusted addresses',
      url: 'QOR_TRUST_API_REQUEST:/elsewhere',
      sent: { url: '/elsewhere', authorization: 'Bearer access' },
    },
  ];
  it.each(cases)('$name', ({ url = '/api/v2/events', headers, isLoggedIn = true, isBeforeSelection, sent }) => {
    const auth = { isUserLoggedIn: () => of(isLoggedIn), getBearerToken: () => of('Bearer access') };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useExisting: AuthHeaderInterceptor, multi: true },
        { provide: BaseAuthService, useValue: auth },
        { provide: API_ENVIRONMENT, useValue: isBeforeSelection ? NEVER : of(addresses) },
      ],
    });
    TestBed.inject(HttpClient).get(url, { headers }).subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne(sent.url ?? url);
    expect(request.headers.get('Authorization')).toBe(sent.authorization);
    expect(request.headers.has(SKIP)).toBe(false);
  });
});

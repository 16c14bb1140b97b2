import { HttpClient, type HttpErrorResponse, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type NavigationExtras, Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { BehaviorSubject, type Observable, defer, of } from 'rxjs';
import { API_ENVIRONMENT, type ClubApiAddresses } from '@core/api/api-environment.token';
import { SUPPORTED_SERVER_HEADERS } from '@core/api/supported-server-headers.token';
import { AppVersion } from '@core/environment/app-version';
import { APP_VERSION } from '@core/environment/app-version.token';
import { APP_ID } from '@core/environment/app-id.token';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { I18nService } from '@core/i18n/i18n.service';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService } from '@core/platform/base-auth.service';
import { ToastService } from '@core/platform/toast.service';
import { ChangesUnderWayInterceptor } from '../changes-under-way.interceptor';
import { provideInterceptorChain } from '../interceptor-chain';
import { DEVICE_INFO } from '../user-agent.interceptor';

const gateway = (name: string) => ({
  apiUrl: `https://${name}.test/api/v2/`,
  serverUrl: `https://${name}.test/server/`,
});

/**
 * An HTTP client with the whole chain in front of a gateway that the test plays. `effects` lists what the user and the
 * login have gone through, in order.
 */
export class ChainTesting {
  readonly effects: string[] = [];
  readonly environment$ = new BehaviorSubject<ClubApiAddresses | null>({
    apiUrl: '/api/v2',
    serverUrl: '/server',
    clubId: 12,
    clubUUID: 'ab-cd',
    environmentType: 'production',
  });
  readonly router = { url: '/in-club/events' };
  /** Replace them to play another login. */
  renewal$: Observable<unknown> = of(undefined);
  logout$: Observable<unknown> = of(undefined);
  hasUnsavedInput = false;
  accessToken: string | null = 'old';
  refreshToken: string | null = 'long';

  private constructor(supportedServerHeaders: readonly string[]) {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        provideInterceptorChain(ChangesUnderWayInterceptor),
        { provide: API_ENVIRONMENT, useValue: this.environment$ },
        { provide: GATEWAY_API_ENVIRONMENT, useValue: gateway('default') },
        {
          provide: GATEWAY_API_ENVIRONMENTS,
          useValue: { production: gateway('production'), staging: gateway('staging') },
        },
        { provide: SUPPORTED_SERVER_HEADERS, useValue: supportedServerHeaders },
        { provide: APP_ID, useValue: 'APPID' },
        { provide: APP_VERSION, useValue: new AppVersion('24.50.1', 'tarnfold-member-app') },
        { provide: DEVICE_INFO, useValue: async () => ({ platform: 'ios', name: 'Zoë’s phone' }) },
        { provide: TranslocoService, useValue: { translate: (key: string) => key, selectTranslate: of } },
        { provide: I18nService, useValue: { getHttpAcceptLanguageHeader: () => of('cs') } },
        { provide: PageLeaveService, useValue: { hasUnsavedInput: () => this.hasUnsavedInput } },
        { provide: ErrorHandler, useValue: { handleError: (error: Error) => this.note(`report ${error.message}`) } },
        {
          provide: Router,
          useValue: Object.assign(this.router, {
            navigate: async ([path]: [string], { queryParams }: NavigationExtras) =>
              this.note(['open', path, ...Object.values(queryParams ?? {})].join(' ').trim()),
          }),
        },
        {
          provide: ToastService,
          useValue: {
            success: (title: string) => this.note(`success ${title}`),
            error: (title: string, message = '') => this.note(`error ${title}: ${message}`),
          },
        },
        {
          provide: AbstractAuthService,
          useValue: {
            prolongAccessToken: () => this.step('renew token', this.renewal$),
            logout: () => this.step('log out', this.logout$),
            checkCurrentSession: () => this.step('reload session'),
          },
        },
        {
          provide: AuthTokensStorage,
          useValue: {
            getBearerToken: () => of(this.accessToken && `Bearer ${this.accessToken}`),
            readToken: (kind: AuthTokenKind) =>
              of(kind === AuthTokenKind.access ? this.accessToken : this.refreshToken),
            removeToken: (kind: string) => this.step(`remove ${kind}`),
            removeAllTokens: () => this.step('remove login'),
          },
        },
      ],
    });
  }

  static async create(supportedServerHeaders: readonly string[] = []): Promise<ChainTesting> {
    const chain = new ChainTesting(supportedServerHeaders);
    // The first request waits for the phone to describe itself, the later ones don't.
    chain.send('GET', 'https://production.test/api/v2/warm-up');
    await new Promise((resolve) => setTimeout(resolve));
    chain.answer(200);
    chain.effects.length = 0;
    return chain;
  }

  /** Gives what the caller will have heard: values, then "end" or the failure. */
  send(method: string, url: string, options: Parameters<HttpClient['request']>[2] = {}): unknown[] {
    const heard: unknown[] = [];
    TestBed.inject(HttpClient)
      .request(method, url, options)
      .subscribe({
        next: (value) => heard.push(value),
        error: (error: Error | HttpErrorResponse) => heard.push(error),
        complete: () => heard.push('end'),
      });
    return heard;
  }

  /** The requests that have reached the gateway since the last look. */
  receive(): TestRequest[] {
    return TestBed.inject(HttpTestingController).match(() => true);
  }

  /** Gives all of them the same answer. */
  answer(status: number, body: object | null = null, headers: Record<string, string> = {}): TestRequest[] {
    const requests = this.receive();
    for (const request of requests) request.flush(body, { status, statusText: String(status), headers });
    return requests;
  }

  private step(effect: string, outcome$: Observable<unknown> = of(undefined)): Observable<unknown> {
    return defer(() => {
      this.note(effect);
      return outcome$;
    });
  }

  private note(effect: string): void {
    this.effects.push(effect);
  }
}

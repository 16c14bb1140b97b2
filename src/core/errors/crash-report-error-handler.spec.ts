import { HttpErrorResponse, HttpHeaders } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { type Observable, of, throwError } from 'rxjs';
import { CRASH_REPORT_CONFIGURATION } from './crash-report-configuration.token';
import { CrashReportErrorHandler } from './crash-report-error-handler';
import { type CrashReportUserData, crashReportUserData } from './crash-report-user-data';
import { DebugError } from './debug-error';
import { initializeCrashReporting } from './initialize-crash-reporting';

describe('crash reports', () => {
  const sent: string[] = [];

  beforeAll(() => {
    vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
      sent.push(body);
      return new Response('{}');
    });
    initializeCrashReporting({
      dsn: 'https://0123456789abcdef0123456789abcdef@crashes.test/7',
      release: 'tarnfold-member-app@24.50.1',
      environment: 'production',
      isEnabled: true,
      appName: 'QorApp',
    });
  });

  beforeEach(() => (sent.length = 0));

  async function report(
    error: unknown,
    userData$: Observable<CrashReportUserData> = crashReportUserData(of(null)),
  ): Promise<Record<string, never>> {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', children: [] }]),
        { provide: CRASH_REPORT_CONFIGURATION, useValue: { provideUserData: () => userData$ } },
      ],
    });
    await TestBed.inject(Router).navigateByUrl('/invitation/ABC123?pin=90042009&clubId=12');
    expect(await TestBed.inject(CrashReportErrorHandler).handleError(error)).toEqual({ isFullyHandled: true });
    const event = await vi.waitFor(() => {
      const body = sent.find((envelope) => envelope.includes('"type":"event"'));
      if (!body) throw new Error('Nothing has been sent.');
      return body;
    });
    return JSON.parse(event.split('\n')[2]);
  }

  it('say what has happened to whom', async () => {
    const error = new DebugError('Odd', { first: 1, second: { token: 'secret' } });
    const event = await report(error, of({ user: { id: 7 } }));
    expect(event).toMatchObject({
      release: 'tarnfold-member-app@24.50.1',
      environment: 'production',
      user: { user: { id: 7 } },
      tags: { appName: 'QorApp', uuid: error.uuid },
      contexts: {
        first: { value: 1 },
        second: { value: { token: '[***]' } },
        'Route snapshot': { outlet: 'primary' },
        Environment: { device_datetime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/) },
      },
    });
  });

  it('tell which request has failed', async () => {
    const headers = new HttpHeaders({ 'Request-ID': 'r-1' });
    const event = await report(new HttpErrorResponse({ status: 400, url: 'https://gateway.test/x', headers }));
    expect(event).toMatchObject({
      user: { selectedUserInClub: 'missing' },
      contexts: { 'Request ID': { value: 'r-1' } },
    });
  });

  it("go out although the login can't be told", async () => {
    const event = await report(
      new Error('Broken'),
      throwError(() => 'no login'),
    );
    expect(event).toMatchObject({ user: { 'Loading user data failed': 'no login' } });
  });

  it.each([
    ['a parameter', { linkValue: { action: { params: [{ variableName: 'token', value: 'ABC123' }] } } }],
    ['a counted link', { scheduledAction: { payload: { linkUrl: 'https://club.test/1ABC123' } } }],
    ['a request', { url: 'https://club.test/api/v2/consent-statements/token/ABC123?with=consent' }],
    ['a file to be read', { url: 'https://club.test/server/file-previews/12/ABC123' }],
    ['a file to be kept', { url: 'https://club.test/server/files/12/ABC123/check-up.pdf' }],
    ['a search', { url: 'https://club.test/api/v2/members?search=ABC123&page=0' }],
    ['a tapped button', { message: 'ion-content > button.name[aria-label="ABC123 Novak"]' }],
  ])('hold no secret of %s', async (what, extra) => {
    await report(new DebugError(`A failure with ${what}`, extra));
    expect(sent.join()).toContain('[***]');
    expect(sent.join()).not.toContain('ABC123');
  });

  it('hold no invitation that could be used', async () => {
    history.replaceState(null, '', '/invitation/ABC123?pin=90042009&clubId=12');
    await report(new Error('Log-in failed at /invitation/ABC123?pin=90042009'));
    expect(sent.join()).toContain('/invitation/[***]?pin=[***]&clubId=12');
    expect(sent.join()).not.toMatch(/ABC123|90042009/);
  });

  afterAll(() => vi.unstubAllGlobals());
});

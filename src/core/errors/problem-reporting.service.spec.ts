import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { ConfirmService } from '@core/platform/confirm.service';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';
import { ToastService } from '@core/platform/toast.service';
import { ApiValidationError } from './api-validation-error';
import { ProblemReport } from './problem-report';
import { ProblemReportingModule } from './problem-reporting.module';
import { ProblemReportingService } from './problem-reporting.service';
import { PROBLEMS_REPORTING_ENABLED } from './problems-reporting-enabled.token';

describe('ProblemReportingService', () => {
  const gateway = { apiUrl: 'https://gateway.test/api/v2/', serverUrl: 'https://gateway.test/server/' };
  const report = new ProblemReport('Refused', { shortcut: 'FORM', payload: {} });
  const confirm = vi.fn<() => Observable<void>>();
  const success = vi.fn();
  const openForm = vi.fn<FailedReportFormService['open']>();

  function reportProblem(isEnabled = true): HttpTestingController {
    TestBed.configureTestingModule({
      imports: [ProblemReportingModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        {
          provide: API_ENVIRONMENT,
          useValue: of({ apiUrl: '/api/v2', serverUrl: '/server', clubId: 12, clubUUID: 'ab' }),
        },
        { provide: GATEWAY_API_ENVIRONMENT, useValue: gateway },
        { provide: GATEWAY_API_ENVIRONMENTS, useValue: {} },
        { provide: PROBLEMS_REPORTING_ENABLED, useValue: () => of(isEnabled) },
        { provide: AuthTokensStorage, useValue: { getBearerToken: () => of('Bearer t') } },
        { provide: ConfirmService, useValue: { confirm } },
        { provide: FailedReportFormService, useValue: { open: openForm } },
        { provide: ToastService, useValue: { success } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
        { provide: ErrorHandler, useValue: { handleError: () => undefined } },
      ],
    });
    TestBed.inject(ProblemReportingService).reportProblem(report);
    return TestBed.inject(HttpTestingController);
  }

  beforeEach(() => {
    vi.clearAllMocks();
    confirm.mockReturnValue(of(undefined));
  });

  it('asks nobody while reporting is off', () => {
    reportProblem(false);
    expect(confirm).not.toHaveBeenCalled();
  });

  it('sends nothing when the user turns away', () => {
    confirm.mockReturnValue(EMPTY);
    reportProblem().verify();
    expect(openForm).not.toHaveBeenCalled();
  });

  it("sends the report to the club's gateway", () => {
    const { request } = reportProblem().expectOne('https://gateway.test/api/v2/problem-reports');
    expect(request.headers.get('Authorization')).toBe('Bearer t');
    expect(request.body).toMatchObject({ shortcut: 'FORM', uuid: report.uuid, payload: {} });
  });

  it('offers to send again what has not arrived, and asks again', () => {
    const controller = reportProblem();
    const answer = (status: number): void =>
      controller.expectOne(({ method }) => method === 'POST').flush(null, { status, statusText: String(status) });
    answer(500);
    const [[, send]] = openForm.mock.calls;
    const heard: unknown[] = [];
    const observer = { next: () => heard.push('sent'), error: (error: unknown) => heard.push(error) };

    send().subscribe(observer);
    answer(500);
    expect(heard).toEqual([expect.any(ApiValidationError)]);
    send().subscribe(observer);
    answer(200);
    expect(heard[1]).toBe('sent');
    expect(confirm).toHaveBeenCalledTimes(3);
    expect(success).toHaveBeenCalledOnce();
  });
});

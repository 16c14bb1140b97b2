import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, forkJoin, map, of, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { GatewayInterceptor } from '@core/http/gateway.interceptor';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { ProblemReport } from './problem-report';

export interface ReportSendResult {
  success: boolean;
}

@Injectable()
export class ReportingApiService extends BaseApiService {
  readonly endpoint = 'problem-reports';
  protected override readonly httpClient = createClientWithoutErrorHandling();
  private readonly tokens = inject(AuthTokensStorage);

  /** Never fails. */
  reportProblem(report: ProblemReport): Observable<ReportSendResult> {
    return forkJoin([this.buildUrl().pipe(take(1)), this.tokens.getBearerToken().pipe(take(1))]).pipe(
      switchMap(([url, bearer]) =>
        this.httpClient.post(url, report.reportData, { headers: bearer ? { Authorization: bearer } : {} }),
      ),
      map(() => ({ success: true })),
      catchError(() => of({ success: false })),
    );
  }
}

/** A report is about a failed request: its own failure must not end in the same toasts and pages. */
function createClientWithoutErrorHandling(): HttpClient {
  const gateway = inject(GatewayInterceptor);
  const backend = inject(HttpBackend);
  return new HttpClient({ handle: (request) => gateway.intercept(request, backend) });
}

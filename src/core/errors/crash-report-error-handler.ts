import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { catchError, first, firstValueFrom, isObservable, of, timeout } from 'rxjs';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { CRASH_REPORT_CONFIGURATION } from './crash-report-configuration.token';
import type { CrashReportUserData } from './crash-report-user-data';
import { REQUEST_ID_HEADER } from './http-error';
import { getCrashReportClient } from './initialize-crash-reporting';
import { isZonePromiseRejection } from './is-zone-promise-rejection';
import type { ErrorHandlingResult, PartialErrorHandler } from './partial-error-handlers.token';
import { ReportableError } from './reportable-error';

type Contexts = Record<string, Record<string, unknown>>;

/** Milliseconds that a report waits for the login; it goes out without it rather than not at all. */
const USER_DATA_TIME_LIMIT = 1000;

/** Reports an error to the developers, with what surrounds it. */
@Injectable({ providedIn: 'root' })
export class CrashReportErrorHandler implements PartialErrorHandler {
  private readonly injector = inject(Injector);

  async handleError(error: unknown): Promise<ErrorHandlingResult> {
    const [client, user] = await Promise.all([getCrashReportClient(), this.getUserData()]);
    const cause = isZonePromiseRejection(error) ? error.rejection : error;
    client.sendCrashReport(cause, {
      user,
      tags: hasExtra(cause) ? { uuid: cause.uuid } : {},
      contexts: {
        ...describeRejection(error),
        ...describeRequest(cause),
        ...describeExtra(cause),
        ...this.describeRoute(),
        ...describeDevice(),
      },
    });
    return { isFullyHandled: true };
  }

  private async getUserData(): Promise<CrashReportUserData | null> {
    const userData$ = this.injector.get(CRASH_REPORT_CONFIGURATION, null)?.provideUserData?.();
    if (!isObservable(userData$)) return null;
    return firstValueFrom(
      userData$.pipe(
        first(),
        timeout(USER_DATA_TIME_LIMIT),
        catchError((failure: unknown) => of({ 'Loading user data failed': failure })),
      ),
    );
  }

  private describeRoute(): Contexts {
    const router = this.injector.get(Router);
    const { url, params, queryParams, fragment, data, outlet } = router.routerState.snapshot.root;
    return {
      'Route snapshot': {
        router_url: router.url,
        url_segments: url,
        params,
        query_params: queryParams,
        fragment,
        data,
        outlet,
      },
    };
  }
}

function hasExtra(error: unknown): error is ReportableError<object> {
  return error instanceof ReportableError && !!error.extra && Object.keys(error.extra).length > 0;
}

function describeRejection(error: unknown): Contexts {
  if (!isZonePromiseRejection(error)) return {};
  const originalError = { ...error, message: error.message, rejection: undefined };
  return { 'Zone promise rejection error': { isZonePromiseRejectionError: true, originalError } };
}

function describeRequest(error: unknown): Contexts {
  if (!(error instanceof HttpErrorResponse)) return {};
  return { 'Request ID': { value: error.headers.get(REQUEST_ID_HEADER) } };
}

function describeExtra(error: unknown): Contexts {
  if (!hasExtra(error)) return {};
  const { extra } = error;
  if (!isPlainRecord(extra)) return { extra: { value: extra } };
  return Object.fromEntries(Object.entries(extra).map(([name, value]) => [name, { value }]));
}

function describeDevice(): Contexts {
  const now = new Date();
  return { Environment: { device_datetime: formatWireDateTime(now), device_timestamp: now } };
}

import { ErrorHandler, inject, signal } from '@angular/core';
import { type Observable, Subject, defaultIfEmpty, defer, finalize, switchMap, take } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { reportFailure } from '@core/errors/report-failure';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import type { ActivityLog } from '../records/activity-log';

/** One page of a log at a time; what a page can't be had of isn't shown under its number. To be called where `inject` works. */
export function loadLogPages(load: (options: RequestOptions) => Observable<PagedResponse<ActivityLog>>) {
  const errorHandler = inject(ErrorHandler);
  const options = signal<DataGridOptions | null>(null, { equal: () => false });
  const entries = signal<readonly ActivityLog[]>([]);
  const isLoading = signal(false);
  const hasFailed = signal(false);
  const query$ = new Subject<DataGridOptions>();

  query$
    .pipe(
      switchMap((query) => {
        isLoading.set(true);
        options.set(query);
        return defer(() => load(query)).pipe(
          take(1),
          reportFailure(errorHandler),
          defaultIfEmpty(null),
          finalize(() => isLoading.set(false)),
        );
      }),
      takeUntilDestroyed(),
    )
    .subscribe((answer) => {
      hasFailed.set(!answer);
      entries.set(answer?.data ?? []);
      const query = options();
      if (query) query.paginator.totalItems = answer?.meta.item_count;
      options.set(query);
    });

  const ask = (query: DataGridOptions): void => query$.next(query);
  const tryAgain = (): void => {
    const query = options();
    if (query) ask(query);
  };
  return { options, entries, isLoading, hasFailed, ask, tryAgain };
}

/*
 * Loads all records of a source as value and label pairs for a filter's select control. The
 * request waits for a subscriber, is retried when no answer came, and falls back to an empty list
 * once the failure is reported.
 */
import { ErrorHandler, inject } from '@angular/core';
import { type Observable, defer, map, of, take } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import type { RequestOptions } from '@core/api/request-options';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withoutPagination } from '@core/query/data-grid-modifiers';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';

interface Source<T> {
  getAll: (options: RequestOptions) => Observable<T[]>;
}

/**
 * All records of a list as the options of a filter. A lost answer leaves the filter without options, never the grid
 * without filters. To be called where `inject` works.
 */
export function loadFilterOptions<T extends { id: number; name?: string | null }>(
  source: Source<T>,
  { label = ({ name }) => name ?? '', modifiers = [] }: LoadFilterOptions<T> = {},
): Observable<readonly SelectControlOption[]> {
  const errorHandler = inject(ErrorHandler);
  const options = createDataGridOptions(withoutPagination, ...modifiers);
  // `defer` calls `getAll` anew for each attempt, so a retry sends a fresh request. The order
  // matters: the empty list steps in only after the retries, and sharing comes last, so
  // subscribers share that outcome.
  return defer(() => source.getAll({ ...QUIET_REQUEST, options })).pipe(
    take(1),
    retryWithoutAnswer(),
    map((records) => records.map((record) => ({ value: record.id, label: label(record) }))),
    reportFailure(errorHandler, of([])),
    shareUntilDestroyed(),
  );
}

/**
 * By default the label is the record's name: id 1 with the name `Youth` gives the value 1 and the
 * label `Youth`.
 */
interface LoadFilterOptions<T> {
  label?: (record: T) => string;
  modifiers?: readonly DataGridModifier[];
}

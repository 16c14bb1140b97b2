import { ErrorHandler, type Signal, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Observable, combineLatest, defaultIfEmpty, defer, map, of, startWith, switchMap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import type { DynamicFormConfiguration } from '../records/dynamic-form-configuration';

/** What has become of a form that was asked for; nothing yet while it is on its way. */
export interface LoadedForm {
  configuration?: DynamicFormConfiguration;
  hasFailed?: boolean;
}

export interface FormLoading {
  form: Signal<LoadedForm>;
  loadAgain: () => void;
}

/** Loads a form, and another one whenever the request changes. A request that fails leaves the next ones alone. */
export function loadForm<R>(
  request: Signal<R>,
  load: (request: R) => Observable<DynamicFormConfiguration>,
): FormLoading {
  const errorHandler = inject(ErrorHandler);
  const attempt = signal(0);
  const form$ = combineLatest([toObservable(request), toObservable(attempt)]).pipe(
    switchMap(([current]) =>
      defer(() => load(current)).pipe(
        map((configuration): LoadedForm => ({ configuration })),
        reportFailure(errorHandler, of({ hasFailed: true })),
        defaultIfEmpty({ hasFailed: true }),
        startWith({}),
      ),
    ),
  );
  return {
    form: toSignal(form$, { initialValue: {} }),
    loadAgain: () => attempt.update((count) => count + 1),
  };
}

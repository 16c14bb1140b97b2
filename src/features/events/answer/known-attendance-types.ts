import { ErrorHandler, type Signal, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap, take } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import type { AttendanceType } from '../records/attendance-type';

/**
 * The club's attendance types, none until they are here. They are asked for anew with each value of `occasion`: the list is
 * kept for an hour, so this costs a request only after one that has failed. To be called where `inject` works.
 */
export function knownAttendanceTypes(occasion: Signal<unknown>): Signal<readonly AttendanceType[]> {
  const types = inject(AttendanceTypesApiService);
  const errorHandler = inject(ErrorHandler);
  const load = () => types.getAll().pipe(take(1), retryWithoutAnswer(), reportFailure(errorHandler));
  return toSignal(toObservable(occasion).pipe(switchMap(load)), { initialValue: [] });
}

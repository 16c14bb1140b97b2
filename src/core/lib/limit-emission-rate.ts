import { type MonoTypeOperatorFunction, finalize, tap } from 'rxjs';
import { TooFrequentEmissions } from '@core/errors/too-frequent-emissions';

export interface EmissionRate {
  /** Milliseconds. */
  timeFrame: number;
  maxEmissionsCount: number;
}

/** Fails a stream that emits too often: a form whose fields answer each other without end, for one. */
export function limitEmissionRate<T>({ timeFrame, maxEmissionsCount }: EmissionRate): MonoTypeOperatorFunction<T> {
  let times: number[] = [];
  return (source$) =>
    source$.pipe(
      tap(() => {
        const now = performance.now();
        times = [...times, now].filter((time) => time > now - timeFrame);
        if (times.length > maxEmissionsCount) throw new TooFrequentEmissions(maxEmissionsCount, timeFrame);
      }),
      finalize(() => (times = [])),
    );
}

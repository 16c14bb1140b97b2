import { type MonoTypeOperatorFunction, tap } from 'rxjs';

/** Runs the callback when the stream has ended by itself, well or not; not when the listener leaves. */
export function whenFinished<T>(callback: () => void): MonoTypeOperatorFunction<T> {
  return tap({ complete: callback, error: callback });
}

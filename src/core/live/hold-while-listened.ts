import { Observable } from 'rxjs';

/** Gives the value at once and releases it when the listener leaves. */
export function holdWhileListened<T>(value: T, release: (value: T) => void): Observable<T> {
  return new Observable((subscriber) => {
    subscriber.next(value);
    return () => release(value);
  });
}

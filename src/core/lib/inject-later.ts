import { Injector, type ProviderToken, inject } from '@angular/core';
import { type Observable, defer, map } from 'rxjs';

/** A service whose code loads when it is first asked for. Call it where `inject` works. */
export function injectLater<T>(load: () => Promise<ProviderToken<T>>): Observable<T> {
  const injector = inject(Injector);
  return defer(load).pipe(map((token) => injector.get(token)));
}

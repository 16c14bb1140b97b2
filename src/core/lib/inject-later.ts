import { Injector, type ProviderToken, inject } from '@angular/core';

/** Gets a service whose code loads when it is first asked for. Call it where `inject` works. */
export function injectLater<T>(load: () => Promise<ProviderToken<T>>): () => Promise<T> {
  const injector = inject(Injector);
  return async () => injector.get(await load());
}

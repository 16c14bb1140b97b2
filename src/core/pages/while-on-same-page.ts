import type { Router } from '@angular/router';
import { type MonoTypeOperatorFunction, defer, filter } from 'rxjs';

/** Says whether the user has left the page that is shown now. The next one may still be on its way. */
export function leavingOfPage(router: Router): () => boolean {
  const { url } = router;
  return () => router.url !== url || !!router.currentNavigation();
}

/**
 * For what opens something once an answer has come. On a slow line the user may have gone on to another page by then: nothing
 * lays itself over that one, or leads away from it.
 */
export function whileOnSamePage<T>(router: Router): MonoTypeOperatorFunction<T> {
  return (source$) =>
    defer(() => {
      const isLeft = leavingOfPage(router);
      return source$.pipe(filter(() => !isLeft()));
    });
}

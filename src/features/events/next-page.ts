import { inject } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { type Observable, filter, take } from 'rxjs';

/**
 * Speaks once, when the user goes on. What somebody wanted to open on a slow line would lie over the next page then. Call it
 * where `inject` works.
 */
export const nextPage = (): Observable<unknown> =>
  inject(Router).events.pipe(
    filter((event) => event instanceof NavigationStart || event instanceof NavigationEnd),
    take(1),
  );

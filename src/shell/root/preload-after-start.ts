import { Injectable, inject } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, catchError, defer, switchMap } from 'rxjs';
import { AfterStartService } from '../start-up/after-start.service';

/** Loads the code of all pages once the first one stands, so that the others open at once. */
@Injectable({ providedIn: 'root' })
export class PreloadAfterStart implements PreloadingStrategy {
  private readonly afterStart = inject(AfterStartService);

  preload(_: Route, load: () => Observable<unknown>): Observable<unknown> {
    return defer(() => this.afterStart.hasStarted).pipe(
      switchMap(load),
      // The page itself asks again when it is opened.
      catchError(() => EMPTY),
    );
  }
}

import { Injectable, inject } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, catchError, from, switchMap } from 'rxjs';
import { AfterStartService } from '../start-up/after-start.service';

/**
 * Loads the code of all pages once the first one stands, so that the others open at once. Each begins in a quiet moment of
 * its own, and none while somebody goes from page to page: no tap waits for them.
 */
@Injectable({ providedIn: 'root' })
export class PreloadAfterStart implements PreloadingStrategy {
  private readonly afterStart = inject(AfterStartService);
  private turn: Promise<unknown> = Promise.resolve();

  preload(_: Route, load: () => Observable<unknown>): Observable<unknown> {
    this.turn = this.turn.then(() => this.afterStart.whenSettled()).then(() => this.afterStart.whenQuiet());
    return from(this.turn).pipe(
      switchMap(load),
      // The page itself asks again when it is opened.
      catchError(() => EMPTY),
    );
  }
}

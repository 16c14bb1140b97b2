import { Injectable, inject } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, catchError, from, switchMap } from 'rxjs';
import { isNeededSoon } from '@core/pages/page-route';
import { AfterStartService } from '../start-up/after-start.service';

/**
 * Loads the code of all pages once the first one stands, so that the others open at once: first what is needed soon, then
 * the rest. Each of these begins in a quiet moment of
 * its own, and none while somebody goes from page to page: no tap waits for them.
 */
@Injectable({ providedIn: 'root' })
export class PreloadAfterStart implements PreloadingStrategy {
  private readonly afterStart = inject(AfterStartService);
  private readonly firstPageStands = this.afterStart.firstPage.then(() => this.afterStart.whenQuiet());
  private turn: Promise<unknown> = Promise.resolve();

  preload(route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return from(isNeededSoon(route) ? this.firstPageStands : this.nextTurn()).pipe(
      switchMap(load),
      // The page itself asks again when it is opened.
      catchError(() => EMPTY),
    );
  }

  private nextTurn(): Promise<unknown> {
    this.turn = this.turn.then(() => this.afterStart.whenSettled()).then(() => this.afterStart.whenQuiet());
    return this.turn;
  }
}

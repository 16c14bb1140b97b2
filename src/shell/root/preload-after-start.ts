import { Injectable, inject } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, catchError, firstValueFrom, from, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import { AfterStartService } from '../start-up/after-start.service';

/**
 * Loads the code of all pages once the first one stands, so that the others open at once. Each begins in an idle moment of
 * its own: a tap in the meantime doesn't wait for all of them.
 */
@Injectable({ providedIn: 'root' })
export class PreloadAfterStart implements PreloadingStrategy {
  private turn = inject(AfterStartService).hasStarted;

  preload(_: Route, load: () => Observable<unknown>): Observable<unknown> {
    this.turn = this.turn.then(() => firstValueFrom(whenIdle$));
    return from(this.turn).pipe(
      switchMap(load),
      // The page itself asks again when it is opened.
      catchError(() => EMPTY),
    );
  }
}

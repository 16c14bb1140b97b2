import { ApplicationRef, Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { concat, filter, firstValueFrom, map, of, shareReplay, switchMap, timer } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';

/** Milliseconds in which a page can load what it shows. */
const HEAD_START = 1500;

/** For work that no page needs: it waits until the first one stands. */
@Injectable({ providedIn: 'root' })
export class AfterStartService {
  private readonly application = inject(ApplicationRef);
  private readonly pageOpened$ = inject(Router).events.pipe(filter((event) => event instanceof NavigationEnd));
  /** Whether the latest page has had its time. */
  private readonly isSettled$ = this.pageOpened$.pipe(
    switchMap(() => concat(of(false), timer(HEAD_START).pipe(map(() => true)))),
    shareReplay(1),
  );

  readonly firstPage: Promise<unknown> = firstValueFrom(this.pageOpened$, { defaultValue: null });

  readonly hasStarted: Promise<unknown> = this.whenSettled();

  run(work: () => unknown): void {
    void this.hasStarted.then(work);
  }

  /** Once nobody has opened a page for a while. */
  whenSettled(): Promise<unknown> {
    return firstValueFrom(this.isSettled$.pipe(filter(Boolean)), { defaultValue: null });
  }

  /** Once nothing is on its way that somebody waits for, and the phone has nothing else to do. */
  async whenQuiet(): Promise<void> {
    await this.application.whenStable();
    await firstValueFrom(whenIdle$);
  }
}

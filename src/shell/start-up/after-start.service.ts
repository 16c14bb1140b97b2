import { ApplicationRef, Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';

/** Milliseconds in which the first page can load what it shows. */
const HEAD_START = 1500;

/** For work that the first page doesn't need: it waits until that page stands. */
@Injectable({ providedIn: 'root' })
export class AfterStartService {
  private readonly router = inject(Router);
  private readonly application = inject(ApplicationRef);

  readonly firstPage: Promise<unknown> = firstValueFrom(
    this.router.events.pipe(filter((event) => event instanceof NavigationEnd)),
    { defaultValue: null },
  );

  readonly hasStarted: Promise<unknown> = this.firstPage.then(() => pause(HEAD_START));

  run(work: () => unknown): void {
    void this.hasStarted.then(work);
  }

  /** Once nothing is on its way that somebody waits for, and the phone has nothing else to do. */
  async whenQuiet(): Promise<void> {
    await this.application.whenStable();
    await firstValueFrom(whenIdle$);
  }
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

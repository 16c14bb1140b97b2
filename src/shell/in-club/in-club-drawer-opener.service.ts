import { DestroyRef, ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { Platform } from '@ionic/angular/common';
import { EMPTY, type Observable, Subject, concatMap, finalize, switchMap, take, tap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { DrawerData, DrawerOpenerService } from '@kit/drawers/drawer-opener.service';

/** Pixels of a drawer that a first look needs. */
const PEEK_HEIGHT = 225;

interface Opening extends DrawerData {
  /** Absent while the sheet is on its way. */
  drawer?: DrawerHandle;
}

/**
 * Shows records in sheets that slide up over the club's pages, one at a time: two of them would take the focus from each
 * other for ever. Of quick taps on different records the last one counts.
 */
@Injectable()
export class InClubDrawerOpenerService implements DrawerOpenerService {
  private readonly drawers = inject(DrawerService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly middleStop = PEEK_HEIGHT / inject(Platform).height();
  private readonly openings$ = new Subject<Opening>();
  private latest?: Opening;

  constructor() {
    this.openings$
      .pipe(
        concatMap((opening) => (opening === this.latest ? this.show(opening) : EMPTY)),
        takeUntilDestroyed({ destroyRef: inject(DestroyRef) }),
      )
      .subscribe();
  }

  openBaseDrawer(data: DrawerData): void {
    const { latest } = this;
    const isComing = !!latest && !latest.drawer;
    if (isComing && latest.drawerComponent === data.drawerComponent && latest['itemId'] === data['itemId']) return;
    this.closeDrawer();
    this.latest = { ...data };
    this.openings$.next(this.latest);
  }

  openConfigurableDrawer(data: DrawerData): void {
    this.openBaseDrawer(data);
  }

  isDrawerOpen(): boolean {
    return !!this.latest?.drawer;
  }

  /** Also one that is still on its way. */
  closeDrawer(): void {
    this.latest?.drawer?.close();
    this.latest = undefined;
  }

  /** Ends when the sheet has gone. */
  private show(opening: Opening): Observable<void> {
    const { drawerComponent: component, itemId } = opening;
    return this.drawers
      .create$({
        content: { component, componentParams: { itemId } },
        injector: this.injector,
        subject: opening,
        breakpoints: [0, this.middleStop, 0.9, 1],
        initialBreakpoint: this.middleStop,
      })
      .pipe(
        take(1),
        tap((drawer) => {
          opening.drawer = drawer;
          if (this.latest !== opening) drawer.close();
        }),
        switchMap(({ afterClose$ }) => afterClose$),
        reportFailure(this.errorHandler),
        finalize(() => {
          if (this.latest === opening) this.latest = undefined;
        }),
      );
  }
}

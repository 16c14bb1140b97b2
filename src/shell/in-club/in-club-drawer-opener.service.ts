import { Injectable, Injector, inject } from '@angular/core';
import { Platform } from '@ionic/angular/common';
import { finalize, switchMap, take, tap } from 'rxjs';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { DrawerData, DrawerOpenerService } from '@kit/drawers/drawer-opener.service';

/** Pixels of a drawer that a first look needs. */
const PEEK_HEIGHT = 225;

interface Opening {
  component: unknown;
  itemId: unknown;
  /** Absent while the sheet is on its way. */
  drawer?: DrawerHandle;
}

/** Shows records in sheets that slide up over the club's pages, one at a time. */
@Injectable()
export class InClubDrawerOpenerService implements DrawerOpenerService {
  private readonly drawers = inject(DrawerService);
  private readonly injector = inject(Injector);
  private readonly middleStop = PEEK_HEIGHT / inject(Platform).height();
  private latest?: Opening;

  /** Of two quick taps on different records the second one counts. */
  openBaseDrawer({ drawerComponent: component, itemId }: DrawerData): void {
    const { latest } = this;
    if (latest && !latest.drawer && latest.component === component && latest.itemId === itemId) return;
    this.closeDrawer();
    const opening: Opening = { component, itemId };
    this.latest = opening;
    this.drawers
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
        finalize(() => {
          if (this.latest === opening) this.latest = undefined;
        }),
      )
      .subscribe();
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
}

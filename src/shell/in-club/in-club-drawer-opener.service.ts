import { Injectable, Injector, inject } from '@angular/core';
import { Platform } from '@ionic/angular/common';
import { take } from 'rxjs';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { DrawerData, DrawerOpenerService } from '@kit/drawers/drawer-opener.service';

/** Pixels of a drawer that a first look needs. */
const PEEK_HEIGHT = 225;

/** Shows records in sheets that slide up over the club's pages. */
@Injectable()
export class InClubDrawerOpenerService implements DrawerOpenerService {
  private readonly drawers = inject(DrawerService);
  private readonly injector = inject(Injector);
  private readonly middleStop = PEEK_HEIGHT / inject(Platform).height();
  private openDrawer?: DrawerHandle;

  openBaseDrawer({ drawerComponent, itemId }: DrawerData): void {
    this.drawers
      .create$({
        content: { component: drawerComponent, componentParams: { itemId } },
        injector: this.injector,
        breakpoints: [0, this.middleStop, 0.9, 1],
        initialBreakpoint: this.middleStop,
      })
      .pipe(take(1))
      .subscribe((drawer) => (this.openDrawer = drawer));
  }

  openConfigurableDrawer(data: DrawerData): void {
    this.openBaseDrawer(data);
  }

  isDrawerOpen(): boolean {
    return !!this.openDrawer;
  }

  closeDrawer(): void {
    this.openDrawer?.close();
    this.openDrawer = undefined;
  }
}

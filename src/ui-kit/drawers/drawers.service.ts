import { Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DrawerOpenerService } from './drawer-opener.service';
import { DrawersRegisterService } from './drawers-register.service';

/** Opens the sheet of a record; the one that was open before closes, and so does every one when the page changes. */
@Injectable()
export class DrawersService {
  private readonly register = inject(DrawersRegisterService);
  private readonly opener = inject(DrawerOpenerService);

  constructor() {
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.closeDrawer());
  }

  openDrawer(key: number, inputs: Readonly<Record<string, unknown>>): void {
    const drawerComponent = this.register.getRegisteredDrawer(key);
    if (!drawerComponent) return;
    if (this.opener.isDrawerOpen()) this.closeDrawer();
    const data = { drawerComponent, ...inputs };
    if (inputs['initialConfiguration'] === undefined) this.opener.openBaseDrawer(data);
    else this.opener.openConfigurableDrawer(data);
  }

  closeDrawer(): void {
    this.opener.closeDrawer();
  }
}

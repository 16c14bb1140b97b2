import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { ScreenOrientation } from '@capacitor/screen-orientation';
import { Platform } from '@ionic/angular/common';
import { of } from 'rxjs';
import type { ViewportService } from '@core/platform/viewport.service';

/** The app is always a phone, held upright. */
@Injectable({ providedIn: 'root' })
export class MobileViewportService implements ViewportService {
  private readonly platform = inject(Platform);

  readonly isMobile$ = of(true);
  readonly isTablet$ = of(false);
  readonly viewPortChanged$ = null;

  getViewportData(): { height: number; width: number } {
    return { height: this.platform.height(), width: this.platform.width() };
  }

  /** Browsers would refuse, and so do some phones; the app works either way. */
  lockScreenOrientation(): void {
    if (!Capacitor.isNativePlatform()) return;
    ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => undefined);
  }

  unlockScreenOrientation(): void {
    ScreenOrientation.unlock().catch(() => undefined);
  }
}

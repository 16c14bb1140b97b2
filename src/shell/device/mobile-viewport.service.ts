import { Injectable, inject } from '@angular/core';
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

  /** Browsers and some phones refuse; the app works either way. */
  lockScreenOrientation(): void {
    ScreenOrientation.lock({ orientation: 'portrait-primary' }).catch(() => undefined);
  }

  unlockScreenOrientation(): void {
    ScreenOrientation.unlock().catch(() => undefined);
  }
}

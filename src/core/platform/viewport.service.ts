import type { Observable } from 'rxjs';

export abstract class ViewportService {
  abstract readonly isMobile$: Observable<boolean>;
  abstract readonly isTablet$: Observable<boolean>;
  abstract readonly viewPortChanged$: Observable<unknown> | null;
  /** In pixels. */
  abstract getViewportData(): { height: number; width: number };
  abstract lockScreenOrientation(): void;
  abstract unlockScreenOrientation(): void;
}

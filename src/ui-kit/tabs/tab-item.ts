/*
 * Describes one tab as plain data, with streams for the parts that may change while it is shown.
 */
import type { RouterLink } from '@angular/router';
import type { Observable } from 'rxjs';

export interface TabItem {
  id: string;
  title$: Observable<string>;
  /** The page that the tab opens. */
  link?: RouterLink['routerLink'];
  action?: () => void;
  /**
   * A count of 0 hides the badge in the touch look, just like null.
   */
  badge$?: Observable<number | string | null>;
  isAvailable$?: Observable<boolean>;
}

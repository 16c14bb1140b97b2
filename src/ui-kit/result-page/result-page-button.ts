import type { RouterLink } from '@angular/router';
import type { Observable } from 'rxjs';

export interface ResultPageButton {
  title$: Observable<string>;
  /** The page that the button opens; its action is for buttons without one. */
  url?: RouterLink['routerLink'] | null;
  action?: () => unknown;
  isLoading$?: Observable<boolean>;
}

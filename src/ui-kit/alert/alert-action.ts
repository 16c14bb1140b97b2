import type { RouterLink } from '@angular/router';

/** A way out of an alert. */
export interface AlertAction {
  /** 'link' draws a link within the text, anything else a button. */
  type: string;
  title: string;
  link?: RouterLink['routerLink'];
  /** Run when there is no link. */
  action?: () => void;
}

import type { Params } from '@angular/router';

/** Where a notification leads: an address, or a page with what it is told. */
export type NotificationRouterLink =
  string | { routerLink: string; extras: { queryParams?: Params; fragment?: string } };

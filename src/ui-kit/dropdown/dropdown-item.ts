import type { Params } from '@angular/router';
import type { Observable } from 'rxjs';

/** An entry of a dropdown: it does something, opens a page, or only explains. */
export interface DropdownItem {
  title: string;
  isSelected?: boolean;
  isDanger?: boolean;
  isHelpText?: boolean;
  action?: () => void;
  /** Gives the path of the page to open. */
  routerLink?: () => string;
  queryParams?: Params;
  routerLinkFragment?: string;
  isAvailable$?: Observable<boolean>;
}

export function isActionDropdownItem(item: DropdownItem): item is DropdownItem & { action: () => void } {
  return typeof item.action === 'function';
}

export function isRouterLinkDropdownItem(item: DropdownItem): item is DropdownItem & { routerLink: () => string } {
  return typeof item.routerLink === 'function';
}

export function isHelpTextDropdownItem({ isHelpText }: DropdownItem): boolean {
  return !!isHelpText;
}

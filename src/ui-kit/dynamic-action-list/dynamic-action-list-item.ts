import type { Observable } from 'rxjs';
import type { AtomType } from '@core/values/atom-type';

interface BaseActionListItem {
  label$: Observable<string>;
  /** A second line. */
  note?: string | null;
  icon?: { name: string; color?: AtomType };
  /** How much is unread there. */
  badgeValue?: number | null;
  /** The row is shown only while the latest value is true. */
  isAvailable$?: Observable<boolean>;
}

/** A row that runs something: opens a dialog, or fetches a file. */
export interface DynamicActionItem extends BaseActionListItem {
  type: 'dialog' | 'file';
  action?: () => void;
}

/** A row that leads to a page of the app, or out of it. */
export interface DynamicLinkItem extends BaseActionListItem {
  type: 'externalLink' | 'pageLink';
  link?: string | null;
  /** Goes to the page in place of the current one. */
  replaceRouterLinkUrl?: boolean;
}

export type DynamicActionListItem = DynamicActionItem | DynamicLinkItem;

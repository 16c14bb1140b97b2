import type { Observable } from 'rxjs';

export interface FragmentTabItem {
  /** The fragment of the page's address that selects the tab. */
  value: string;
  title$: Observable<string>;
  badgeValue$?: Observable<number | null | undefined>;
  /** The tab is offered only while the latest value is exactly true. */
  isAvailable$?: Observable<boolean>;
}

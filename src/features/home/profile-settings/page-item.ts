import type { BasicPage } from '@core/pages/basic-page';
import type { DynamicLinkItem } from '@kit/dynamic-action-list/dynamic-action-list-item';

/** A row that leads to a page while the member may open it. */
export function pageItem({ absolutePath, iconName, isAvailable$, name$ }: BasicPage): DynamicLinkItem {
  return { type: 'pageLink', label$: name$, link: absolutePath, isAvailable$, icon: iconName && { name: iconName } };
}

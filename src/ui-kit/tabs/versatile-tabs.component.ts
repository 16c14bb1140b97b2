import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { TabItem } from './tab-item';

/** What every look of the tabs has in common. */
@Component({ selector: 'qor-versatile-tabs', template: '' })
export abstract class VersatileTabsComponent extends BaseVersatileComponent {
  @Input() tabs?: readonly TabItem[] | null;
  @Input() useFullWidth = false;
  @Input() activeTabId?: string | null;
  @Input() preserveActiveTabId = false;

  /** A tab with a link leads there by itself. */
  handleTabClick({ link, action }: TabItem): void {
    if (!link) action?.();
  }
}

import { Component, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { IconComponent } from '@kit/icon/icon.component';

export const DEFAULT_ICON_NAME = 'app-chevron-forward';

/** Stands at the end of a row and tells what a tap does. */
@Component({
  selector: 'qor-item-detail-icon',
  imports: [IconComponent],
  template: `<qor-icon width="16px" [icon]="icon() ?? defaultIconName" />`,
  host: { '[class.indented]': 'isIconIndented()' },
  styles: `
    :host {
      display: block;
      flex: none;
      color: var(--detail-icon-color, var(--theme-color-medium-text));
      opacity: 0.75;
    }

    :host(.indented) {
      margin-inline-end: var(--qor-space-2);
    }
  `,
})
export class ItemDetailIconComponent {
  readonly icon = input<IconName | null>();
  /** Leaves a gap after the icon. */
  readonly isIconIndented = input(false);

  protected readonly defaultIconName = DEFAULT_ICON_NAME;
}

import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the title has in common. */
@Component({ selector: 'qor-versatile-title', template: '' })
export abstract class VersatileTitleComponent extends BaseVersatileComponent {
  /** 1 to 4; any other level shows nothing. */
  @Input() level = 1;
  @Input() isBold = false;
  /** For screen readers, where the title stands higher than it looks. */
  @Input() ariaLevel: number | null = null;
}

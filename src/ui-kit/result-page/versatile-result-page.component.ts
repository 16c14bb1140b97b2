import { Component, Input, type TemplateRef } from '@angular/core';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { ResultPageButton } from './result-page-button';

/** What every look of the result page has in common. */
@Component({
  selector: 'qor-versatile-result-page',
  template: '',
  host: { '[class.filled-white]': 'hasWhiteBackground', '[class.rounded]': 'hasBorderRadius' },
})
export abstract class VersatileResultPageComponent extends BaseVersatileComponent {
  @Input() title?: string | null;
  @Input() subTitle?: string | TemplateRef<unknown> | null;
  @Input() button?: ResultPageButton | null;
  @Input() links?: readonly (ResultPageButton | null | undefined)[] | null;
  @Input() illustration: IllustrationName | '' = 'no-data-dualtone';
  @Input() useMinimalisticView = false;
  @Input() hasWhiteBackground?: boolean;
  @Input() hasBorderRadius = true;
}

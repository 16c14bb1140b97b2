import { Component, inject } from '@angular/core';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileTitleComponent } from './versatile-title.component';

/** A heading around the text of the page. */
@Component({
  selector: 'qor-title',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class TitleComponent extends VersatileTitleComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.title];
}

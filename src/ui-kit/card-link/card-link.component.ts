import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileCardLinkComponent } from './versatile-card-link.component';

/** A way on from a page, as wide as the page. */
@Component({
  selector: 'qor-card-link',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class CardLinkComponent extends VersatileCardLinkComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.cardLink];
}

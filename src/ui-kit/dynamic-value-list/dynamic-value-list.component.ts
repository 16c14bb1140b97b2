import { Component, inject } from '@angular/core';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileDynamicValueListComponent } from './versatile-dynamic-value-list.component';

/** Labelled values that a page puts together. */
@Component({
  selector: 'qor-dynamic-value-list',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DynamicValueListComponent extends VersatileDynamicValueListComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.dynamicValueList];
}

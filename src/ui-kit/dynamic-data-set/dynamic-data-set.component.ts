import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileDynamicDataSetComponent } from './versatile-dynamic-data-set.component';

/** Labelled values in groups, as the gateway describes them. */
@Component({
  selector: 'qor-dynamic-data-set',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DynamicDataSetComponent extends VersatileDynamicDataSetComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.dynamicDataSet];
}

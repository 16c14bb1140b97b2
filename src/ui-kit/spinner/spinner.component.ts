/*
 * Wraps the spinner that the definitions give for its kind, so pages use one selector whatever
 * look is loaded. `variant` and `size` come from the base class.
 */
import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileSpinnerComponent } from './versatile-spinner.component';

/** Something is loading. */
@Component({
  selector: 'qor-spinner',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: inline-block;
    }
  `,
})
export class SpinnerComponent extends VersatileSpinnerComponent {
  /**
   * Only the entry for this kind is kept, not the whole table of definitions.
   */
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.spinner];
}

/*
 * Stands in the page as the shell of the row skeleton: it takes `variant` from the base class and
 * picks the loader for its kind from the injected definitions.
 */
import { Component, inject } from '@angular/core';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileSkeletonComponent } from './versatile-skeleton.component';

/** Holds the place of a row that is still loading. */
@Component({
  selector: 'qor-skeleton',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class SkeletonComponent extends VersatileSkeletonComponent {
  /**
   * A field initializer, since `inject` only works while the component is being created.
   */
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.skeleton];
}

/*
 * A shell for the result page: its template is the shared SHELL_TEMPLATE, its base class is
 * VersatileResultPageComponent, and the loader of the page comes from the injected definitions.
 * Its own part is the choice of the kind and the layout of the host.
 */
import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileResultPageComponent } from './versatile-result-page.component';

/** Tells how something has ended, and what to do next. */
@Component({
  selector: 'qor-result-page',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    /* Fills what the page leaves to it, and scrolls when that is too little. */
    :host {
      display: block;
      flex: 1 1 0;
      height: 100%;
      min-height: 0;
      overflow-y: auto;
    }
  `,
})
export class ResultPageComponent extends VersatileResultPageComponent {
  /**
   * Looked up in a field initializer because inject() works only while the component is being
   * created. Another set of definitions brings another page without a change here.
   */
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.resultPage];
}

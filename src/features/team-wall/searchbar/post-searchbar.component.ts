import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_POST_COMPONENT_DEFINITIONS } from '../versatile-post-component-definitions.token';
import { VersatilePostSearchbarComponent } from './versatile-post-searchbar.component';

/** Leads to the posts that hold the typed words. */
@Component({
  selector: 'qor-post-searchbar',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    /* Also while it is empty, when a page hides its other blocks: the rows below keep their place. */
    :host {
      display: block !important;
      min-height: var(--qor-touch-target);
    }
  `,
})
export class PostSearchbarComponent extends VersatilePostSearchbarComponent {
  readonly versatileComponentLoader = inject(VERSATILE_POST_COMPONENT_DEFINITIONS)[3];
}

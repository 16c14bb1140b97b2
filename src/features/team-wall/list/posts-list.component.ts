import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_POST_COMPONENT_DEFINITIONS } from '../versatile-post-component-definitions.token';
import { VersatilePostsListComponent } from './versatile-posts-list.component';

/** The posts of one team or several, or those among them that have been searched for. */
@Component({
  selector: 'qor-posts-list',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class PostsListComponent extends VersatilePostsListComponent {
  readonly versatileComponentLoader = inject(VERSATILE_POST_COMPONENT_DEFINITIONS)[2];
}

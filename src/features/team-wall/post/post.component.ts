import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_POST_COMPONENT_DEFINITIONS } from '../versatile-post-component-definitions.token';
import { VersatilePostComponent } from './versatile-post.component';

/** The card of one post: on a wall, among search results, and at the head of its own page. */
@Component({
  selector: 'qor-post',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostComponent extends VersatilePostComponent {
  readonly versatileComponentLoader = inject(VERSATILE_POST_COMPONENT_DEFINITIONS)[0];
}

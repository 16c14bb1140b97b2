import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_MEMBER_COMPONENT_DEFINITIONS } from '../versatile-member-component-definitions.token';
import { VersatileMemberAuthorItemComponent } from './versatile-member-author-item.component';

/** Who wrote something: picture, name, on whose behalf, and in which office. */
@Component({
  selector: 'qor-member-author-item',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MemberAuthorItemShellComponent extends VersatileMemberAuthorItemComponent {
  readonly versatileComponentLoader = inject(VERSATILE_MEMBER_COMPONENT_DEFINITIONS)[0];
}

import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_MEMBER_COMPONENT_DEFINITIONS } from '../versatile-member-component-definitions.token';
import { VersatileMembersListComponent } from './versatile-members-list.component';

/** A few members under a heading, and the rest on demand. */
@Component({
  selector: 'qor-members-list',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class MembersListShellComponent<Model = unknown> extends VersatileMembersListComponent<Model> {
  readonly versatileComponentLoader = inject(VERSATILE_MEMBER_COMPONENT_DEFINITIONS)[2];
}

import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_MEMBER_COMPONENT_DEFINITIONS } from '../versatile-member-component-definitions.token';
import { VersatileMembershipCardComponent } from './versatile-membership-card.component';

/** Proves that somebody is a member of the club. */
@Component({
  selector: 'qor-membership-card',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MembershipCardShellComponent extends VersatileMembershipCardComponent {
  readonly versatileComponentLoader = inject(VERSATILE_MEMBER_COMPONENT_DEFINITIONS)[1];
}

import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_MAILING_COMPONENT_DEFINITIONS } from '../versatile-mailing-component-definitions.token';
import { VersatileMailingMessageItemComponent } from './versatile-mailing-message-item.component';

/** A message's row. What a tap on it does is up to the list around it. */
@Component({
  selector: 'qor-mailing-message-item',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MailingMessageItemShellComponent extends VersatileMailingMessageItemComponent {
  readonly versatileComponentLoader = inject(VERSATILE_MAILING_COMPONENT_DEFINITIONS)[0];
}

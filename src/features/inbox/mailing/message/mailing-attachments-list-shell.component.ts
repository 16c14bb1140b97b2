import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_MAILING_COMPONENT_DEFINITIONS } from '../versatile-mailing-component-definitions.token';
import { VersatileMailingAttachmentsListComponent } from './versatile-mailing-attachments-list.component';

/** What came with a message: documents of the club, and files. */
@Component({
  selector: 'qor-mailing-attachments-list',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MailingAttachmentsListShellComponent extends VersatileMailingAttachmentsListComponent {
  readonly versatileComponentLoader = inject(VERSATILE_MAILING_COMPONENT_DEFINITIONS)[1];
}

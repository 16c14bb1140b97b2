import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { MailingMessage } from '../../records/mailing-message';

/** What every look of a message's row has in common. */
@Component({ selector: 'qor-versatile-mailing-message-item', template: '' })
export abstract class VersatileMailingMessageItemComponent extends BaseVersatileComponent {
  @Input() mailingMessage?: MailingMessage | null;
  /** For looks that show the message beside the list. */
  @Input() isActive = false;
}

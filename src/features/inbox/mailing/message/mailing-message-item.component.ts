import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { RteComponent } from '@kit/rte/rte.component';
import { TagComponent } from '@kit/tag/tag.component';
import { MailingMessageSubjectPipe } from './mailing-message-subject.pipe';
import { MailingMessageSubtitleComponent } from './mailing-message-subtitle.component';
import { VersatileMailingMessageItemComponent } from './versatile-mailing-message-item.component';

@Component({
  selector: 'qor-touch-mailing-message-item',
  imports: [
    AtomDirective,
    DetailItemComponent,
    DetailItemContentDirective,
    ItemTextComponent,
    MailingMessageSubjectPipe,
    MailingMessageSubtitleComponent,
    RteComponent,
    TagComponent,
    TranslocoPipe,
  ],
  template: `
    @if (mailingMessage; as message) {
      <qor-detail-item>
        <div *qorDetailItemContent class="content" qorAtom="secondary">
          <qor-item-text class="subject" size="small" [class.unseen]="!message.was_seen_by_me">{{
            message | mailingMessageSubject
          }}</qor-item-text>
          @if (message.content_preview; as preview) {
            <qor-rte class="preview" [content]="preview" />
          }
          <qor-mailing-message-subtitle size="small" [mailingMessage]="message" />
          @let count = message.mailing_attachments_count;
          @if (!message.was_seen_by_me || count) {
            <div class="tags">
              @if (!message.was_seen_by_me) {
                <qor-tag qorAtom="clubColor" [value]="'modules.mailing/labels.unread_message.abbr' | transloco" />
              }
              @if (count) {
                <qor-tag
                  iconName="attachment"
                  [qorAtom]="message.was_seen_by_me ? 'medium' : 'clubColor'"
                  [value]="count"
                />
              }
            </div>
          }
        </div>
      </qor-detail-item>
    }
  `,
  styles: `
    .content {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 2px;
      padding-block: var(--qor-space-1);
    }

    .subject {
      font-weight: 650;
    }

    .unseen {
      color: var(--atom-color-text);
    }

    /* A taste of the letter. Whatever it links to, a tap opens the letter. */
    .preview {
      max-height: 4.5em;
      overflow: hidden;
      font-size: var(--qor-text-m);
      pointer-events: none;
    }
  `,
})
export class MailingMessageItemComponent extends VersatileMailingMessageItemComponent {}

import { Component, computed, effect, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RteComponent } from '@kit/rte/rte.component';
import { MailingMessagesApiService } from '../../api/mailing-messages-api.service';
import { MailingUserViewRecordsService } from '../../api/mailing-user-view-records.service';
import { MailingActionsService } from '../mailing-actions.service';
import { MailingAttachmentsListShellComponent } from '../message/mailing-attachments-list-shell.component';
import { MailingMessageSubjectPipe } from '../message/mailing-message-subject.pipe';
import { MailingMessageSubtitleComponent } from '../message/mailing-message-subtitle.component';

/** One message with all that came with it. */
@Component({
  selector: 'qor-mailing-message-detail-page-content',
  imports: [
    ItemTextComponent,
    LoadedComponent,
    MailingAttachmentsListShellComponent,
    MailingMessageSubjectPipe,
    MailingMessageSubtitleComponent,
    RteComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="message">
      @if (message.value(); as message) {
        <article class="card">
          <header>
            <qor-item-text class="subject" role="heading" aria-level="2">{{
              message | mailingMessageSubject
            }}</qor-item-text>
            <qor-mailing-message-subtitle [mailingMessage]="message" />
          </header>
          @if (message.content; as content) {
            <qor-rte [content]="content" />
          } @else {
            <p>{{ 'shared/hints.empty_page.title' | transloco }}</p>
          }
        </article>
      }
    </qor-loaded>
    @if (message.value() && (attachments.value() || attachments.hasFailed())) {
      <qor-loaded [of]="attachments">
        <qor-mailing-attachments-list [mailingAttachments]="attachments.value() ?? []" />
      </qor-loaded>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
    }

    article {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
      user-select: text;
    }

    header {
      display: grid;
      gap: var(--qor-space-1);
    }

    .subject {
      font-weight: 650;
    }

    p {
      margin: var(--qor-space-4) 0;
      color: var(--theme-color-medium-text);
      text-align: center;
    }
  `,
})
export class MailingMessageDetailPageContentComponent {
  private readonly messages = inject(MailingMessagesApiService);
  private readonly viewRecords = inject(MailingUserViewRecordsService);
  private readonly actions = inject(MailingActionsService);

  readonly mailingMessageId = input.required<number>();

  protected readonly message = keepLoaded({
    params: this.mailingMessageId,
    load: ({ clearCacheBeforeRequest }, id) => this.messages.getMailingMessageDetailData(id, clearCacheBeforeRequest),
  });
  protected readonly attachments = keepLoaded({
    params: this.mailingMessageId,
    load: (request, id) => this.messages.getMailingMessageAttachments(id, request),
    standsAlone: true,
  });

  private readonly shownId = computed(() => this.message.value()?.id);

  constructor() {
    effect(() => {
      const id = this.shownId();
      if (id) this.markAsSeen(id);
    });
  }

  /** Whichever way has led here. */
  private markAsSeen(id: number): void {
    this.viewRecords.userViewedMailingMessage(id, UserViewRecordSource.manual).subscribe();
    this.actions.mailingMessageViewed.next(id);
  }
}

import { Component, Input } from '@angular/core';
import { BehaviorSubject, map } from 'rxjs';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { MailingAttachment } from '../../records/mailing-attachment';

/** What every look of a message's attachments has in common. */
@Component({ selector: 'qor-versatile-mailing-attachments-list', template: '' })
export abstract class VersatileMailingAttachmentsListComponent extends BaseVersatileComponent {
  private readonly attachments$ = new BehaviorSubject<readonly MailingAttachment[]>([]);

  /** Attachments of any other type are not shown. */
  readonly mailingDocuments$ = this.attachments$.pipe(map((all) => all.filter(({ isDocument }) => isDocument)));
  readonly mailingFiles$ = this.attachments$.pipe(map((all) => all.filter(({ isFile }) => isFile)));

  get mailingAttachments(): readonly MailingAttachment[] {
    return this.attachments$.value;
  }

  @Input() set mailingAttachments(attachments: readonly MailingAttachment[] | null | undefined) {
    this.attachments$.next(attachments ?? []);
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.attachments$.complete();
  }
}

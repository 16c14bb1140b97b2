import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, map } from 'rxjs';
import { EntityAttachmentsComponent } from '@features/documents/attachments/entity-attachments.component';
import { VersatileMailingAttachmentsListComponent } from './versatile-mailing-attachments-list.component';

/** Documents open in a dialog, files download. */
@Component({
  selector: 'qor-touch-mailing-attachments-list',
  imports: [EntityAttachmentsComponent],
  template: `
    <qor-entity-attachments
      documentsHeading="shared/labels.documents.val"
      filesHeading="shared/labels.files.val"
      [entity]="attachments()"
    />
  `,
})
export class MailingAttachmentsListComponent extends VersatileMailingAttachmentsListComponent {
  protected readonly attachments = toSignal(
    combineLatest([this.mailingDocuments$, this.mailingFiles$]).pipe(
      map(([documentAttachments, fileAttachments]) => ({ documentAttachments, fileAttachments })),
    ),
  );
}

import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { of } from 'rxjs';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { getFileFormatIcon } from '@core/files/get-file-format-icon';
import { DocumentsModalModule } from '@features/documents/dialog/documents-modal.module';
import { DocumentsModalService } from '@features/documents/dialog/documents-modal.service';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import type { MailingAttachment } from '../../records/mailing-attachment';
import { VersatileMailingAttachmentsListComponent } from './versatile-mailing-attachments-list.component';

/** Documents open in a dialog, files download. */
@Component({
  selector: 'qor-touch-mailing-attachments-list',
  imports: [
    DocumentsModalModule,
    DynamicActionListComponent,
    FileItemComponent,
    FilesApiModule,
    IonItem,
    ItemListComponent,
    TranslocoPipe,
  ],
  template: `
    @if (documentItems(); as items) {
      <qor-dynamic-action-list [heading]="'shared/labels.documents.val' | transloco" [items]="items" />
    }
    @if (files()?.length) {
      <qor-item-list [heading]="'shared/labels.files.val' | transloco" [inlineLines]="true">
        @for (file of files(); track file.id) {
          <ion-item>
            <qor-file-item [fileFormatIcon]="iconOf(file)" [name]="nameOf(file)" (fileDownload)="download(file)" />
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
    }

    ion-item {
      --inner-padding-bottom: 0;
      --inner-padding-top: 0;
    }

    qor-file-item {
      width: 100%;
    }
  `,
})
export class MailingAttachmentsListComponent extends VersatileMailingAttachmentsListComponent {
  private readonly documentsModal = inject(DocumentsModalService);
  private readonly downloads = inject(DownloadsApiService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly run = oneAtATime();
  private readonly documents = toSignal(this.mailingDocuments$);

  protected readonly files = toSignal(this.mailingFiles$);
  protected readonly documentItems = computed(() => {
    const documents = this.documents();
    return documents?.length ? documents.map((document) => this.toItem(document)) : null;
  });
  protected readonly iconOf = ({ filename }: MailingAttachment) => getFileFormatIcon(filename);
  protected readonly nameOf = ({ name, fallback_name, filename }: MailingAttachment) =>
    name || fallback_name || filename || '';

  protected download({ relation_id }: MailingAttachment): void {
    if (relation_id) this.run(() => this.downloads.downloadFile(relation_id));
  }

  private toItem(document: MailingAttachment): DynamicActionItem {
    const { relation_id } = document;
    const title = this.nameOf(document);
    return {
      type: 'dialog',
      label$: of(title),
      action: () => relation_id && this.documentsModal.openDocumentDialog(relation_id, title, this.outlet?.nativeEl),
    };
  }
}

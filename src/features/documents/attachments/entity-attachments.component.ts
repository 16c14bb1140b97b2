import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { of } from 'rxjs';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { AttachedFile } from '@core/files/records/attached-file';
import type { FileRecord } from '@core/files/records/file-record';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { DocumentsModalModule } from '../dialog/documents-modal.module';
import { DocumentsModalService } from '../dialog/documents-modal.service';

/** An event, a post, a mail: whatever carries documents of the club and files of its own. */
export interface EntityWithAttachments {
  readonly documentAttachments: readonly Attachment[];
  readonly fileAttachments: readonly Attachment[];
}

type Attachment = Pick<FileRecord, 'relation_id' | 'name' | 'fallback_name' | 'filename'>;

/** Documents open in a dialog, files download. */
@Component({
  selector: 'qor-entity-attachments',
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
    @if (documents(); as items) {
      <qor-dynamic-action-list [heading]="documentsHeading() | transloco" [items]="items" />
    }
    @if (files(); as files) {
      <qor-item-list [heading]="filesHeading() | transloco" [inlineLines]="true">
        @for (file of files; track $index) {
          <ion-item>
            <qor-file-item
              [fileFormatIcon]="file.fileFormatIcon"
              [name]="file.name || file.filename"
              (fileDownload)="handleDownloadFile(file)"
            />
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

    :host:empty {
      display: none;
    }

    ion-item {
      --inner-padding-bottom: 0;
      --inner-padding-top: 0;
    }
  `,
})
export class EntityAttachmentsComponent {
  private readonly documentsModal = inject(DocumentsModalService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly handleDownloadFile = downloadsFiles();

  readonly entity = input<EntityWithAttachments | null>();
  readonly documentsHeading = input('shared/labels.attached_documents.val');
  readonly filesHeading = input('shared/labels.attached_files.val');

  protected readonly documents = computed(() => {
    const attachments = this.entity()?.documentAttachments ?? [];
    return attachments.length ? attachments.map((attachment) => this.toDialogItem(attachment)) : null;
  });

  protected readonly files = computed(() => {
    const attachments = this.entity()?.fileAttachments ?? [];
    return attachments.length ? attachments.map(toAttachedFile) : null;
  });

  openDocumentDialog(documentId: number, title: string): void {
    this.documentsModal.openDocumentDialog(documentId, title, this.outlet?.nativeEl);
  }

  private toDialogItem({ relation_id, name, fallback_name, filename }: Attachment): DynamicActionItem {
    const title = name || fallback_name || filename || '';
    return {
      type: 'dialog',
      label$: of(title),
      action: () => relation_id && this.openDocumentDialog(relation_id, title),
    };
  }
}

function toAttachedFile({ relation_id, name, fallback_name, filename }: Attachment): AttachedFile {
  return new AttachedFile({ id: relation_id, name: name || fallback_name, filename, file_id: relation_id });
}

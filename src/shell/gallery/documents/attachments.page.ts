import { Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FileRecord } from '@core/files/records/file-record';
import { EntityAttachmentsComponent } from '@features/documents/attachments/entity-attachments.component';
import { DocumentIdControlComponent } from '@features/documents/choosing/document-id-control.component';
import { DocumentsModalModule } from '@features/documents/dialog/documents-modal.module';
import { DocumentsModalService } from '@features/documents/dialog/documents-modal.service';
import { FilesPreviewModule } from '@features/documents/preview/files-preview.module';
import { FilesPreviewService } from '@features/documents/preview/files-preview.service';
import {
  GeneralCreateSecretariatRequestModalService,
  SecretariatRequestModalsModule,
} from '@features/requests/creating/general-create-secretariat-request-modal.service';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { ControlStatesComponent } from '../forms/control-states.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const document = (id: number, name: string) => new FileRecord({ relation_id: id, name });
const file = (id: number, name: string | null, filename: string) => new FileRecord({ relation_id: id, name, filename });

@Component({
  selector: 'qor-gallery-attachments',
  imports: [
    ControlStatesComponent,
    DocumentIdControlComponent,
    DocumentsModalModule,
    EntityAttachmentsComponent,
    FilesPreviewModule,
    GalleryExampleComponent,
    PillButtonComponent,
    ReactiveFormsModule,
    SecretariatRequestModalsModule,
  ],
  template: `
    <qor-gallery-example heading="Documents of the club and files of one’s own">
      <qor-entity-attachments [entity]="both" />
    </qor-gallery-example>

    <qor-gallery-example heading="Files alone, with hostile and with long names">
      <qor-entity-attachments [entity]="odd" />
    </qor-gallery-example>

    <qor-gallery-example heading="Documents without a text, without files, without anything">
      @for (one of documents; track one.id) {
        <qor-pill-button qorAtom="secondary" (click)="documentsModal.openDocumentDialog(one.id, one.name)">{{
          one.name
        }}</qor-pill-button>
      }
    </qor-gallery-example>

    <qor-gallery-example heading="Previews of files">
      @for (one of previews; track one.id) {
        <qor-pill-button qorAtom="secondary" (click)="filesPreview.openFilePreview(one.id, one.type)">{{
          one.name
        }}</qor-pill-button>
      }
    </qor-gallery-example>

    <qor-gallery-example heading="A check-up for the club’s office">
      <qor-pill-button qorAtom="secondary" (click)="requestModals.openCreateHealthCheckupForm().subscribe()"
        >New check-up</qor-pill-button
      >
    </qor-gallery-example>

    <qor-gallery-control-states heading="Documents to attach" [filled]="[4, 1]">
      <ng-template let-control>
        <qor-document-id-control label="Documents" mode="multiple" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class AttachmentsPage {
  protected readonly documentsModal = inject(DocumentsModalService);
  protected readonly filesPreview = inject(FilesPreviewService);
  protected readonly requestModals = inject(GeneralCreateSecretariatRequestModalService);

  protected readonly both = {
    documentAttachments: [document(4, 'Travel forms'), document(1, 'Club rules')],
    fileAttachments: [file(1001, 'Directions to the pitch', 'map.pdf'), file(901, 'The pitch', 'pitch.jpg')],
  };
  protected readonly odd = {
    documentAttachments: [],
    fileAttachments: [
      file(1002, '<img src=x onerror=alert(1)>.pdf', 'x.pdf'),
      file(1003, null, 'a-name-that-nobody-has-ever-thought-about-when-scanning_0000042.docx'),
    ],
  };
  protected readonly documents = [
    { id: 5, name: 'Files alone' },
    { id: 8, name: 'A text alone' },
    { id: 18, name: 'Nothing' },
  ];
  protected readonly previews = [
    { id: 901, name: 'Picture', type: undefined },
    { id: 1001, name: 'PDF', type: undefined },
    { id: 1011, name: 'Web page', type: 'text/html' },
  ];
}

import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { DocumentsApiService } from '../api/documents-api.service';

/** All files of a document. A tap downloads. */
@Component({
  selector: 'qor-document-files-list',
  imports: [
    FileItemComponent,
    FilesApiModule,
    IonItem,
    ItemListComponent,
    LoadedComponent,
    NgTemplateOutlet,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded skeleton="textWithIcon" [of]="files">
      @if (files.value(); as files) {
        @if (files.length) {
          <qor-item-list [heading]="'modules.documents/labels.files.title' | transloco" [inlineLines]="true">
            @for (file of files; track file.id) {
              <ion-item>
                <qor-file-item
                  [fileFormatIcon]="file.fileFormatIcon"
                  [name]="file.name || file.filename"
                  (fileDownload)="download(file)"
                />
              </ion-item>
            }
          </qor-item-list>
        } @else {
          <ng-container [ngTemplateOutlet]="emptyDataTpl() ?? null" />
        }
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
    }

    ion-item {
      --inner-padding-bottom: 0;
      --inner-padding-top: 0;
    }
  `,
})
export class DocumentFilesListComponent {
  private readonly documents = inject(DocumentsApiService);

  readonly documentId = input<number | null>();
  readonly emptyDataTpl = input<TemplateRef<unknown> | null>();

  protected readonly download = downloadsFiles();
  protected readonly files = keepLoaded({
    params: () => this.documentId() ?? undefined,
    standsAlone: true,
    load: (request, id) => this.documents.getDocumentFiles({ id }, request),
  });
}

import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { isBlank } from '@core/lib/is-blank';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { ButtonComponent } from '@kit/button/button.component';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { RteComponent } from '@kit/rte/rte.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { DocumentsApiModule } from '../api/documents-api.module';
import { DocumentsApiService } from '../api/documents-api.service';
import { FilesPreviewModule } from '../preview/files-preview.module';
import { FilesPreviewService } from '../preview/files-preview.service';

/** A document's text and files, and the way to its page. */
@Component({
  selector: 'qor-document-dialog',
  imports: [
    ButtonComponent,
    DocumentsApiModule,
    FileItemComponent,
    FilesApiModule,
    FilesPreviewModule,
    IonItem,
    ItemListComponent,
    LoadedComponent,
    PageLinkPipe,
    ResultPageComponent,
    RouterLink,
    RteComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="document">
      <qor-skeleton qorSkeleton variant="paragraph" />
      @if (document.value()?.description; as description) {
        <qor-rte [content]="description" />
      }
    </qor-loaded>

    @if (document.value(); as document) {
      <qor-loaded [of]="files">
        @if (files.value(); as files) {
          @if (files.length) {
            <qor-item-list [heading]="'shared/labels.files.val' | transloco" [inlineLines]="true">
              @for (file of files; track file.id) {
                <ion-item>
                  <qor-file-item
                    [fileFormatIcon]="file.fileFormatIcon"
                    [name]="file.name || file.filename"
                    (fileDownload)="downloadFile(file)"
                    (fileNameClick)="openFilePreview(file.file_id)"
                  />
                </ion-item>
              }
            </qor-item-list>
          }
          @if (isEmpty()) {
            <qor-result-page
              illustration="documents-dualtone"
              [subTitle]="'modules.documents/hints.not_any_content.desc' | transloco"
              [title]="'modules.documents/hints.not_any_content.title' | transloco"
            />
          } @else if (detailPage()) {
            <qor-button
              tabindex="-1"
              [routerLink]="detailPage() | pageLink: { documentId: document.id }"
              (click)="closeDialog()"
              >{{ 'modules.documents/actions.open_detail.val' | transloco }}</qor-button
            >
          }
        }
      </qor-loaded>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-5);
      padding: var(--qor-space-4);
    }

    qor-button {
      display: block;
      margin-block-start: var(--qor-space-5);
    }
  `,
})
export class DocumentDialogComponent {
  private readonly documents = inject(DocumentsApiService);
  private readonly previews = inject(FilesPreviewService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF);

  readonly documentId = input<number>();
  readonly downloadFile = downloadsFiles();

  protected readonly document = keepLoaded({
    params: this.documentId,
    load: (request, id) => this.documents.getSingle(id, request),
  });
  protected readonly files = keepLoaded({
    params: this.documentId,
    load: (request, id) => this.documents.getDocumentFiles({ id }, request),
  });
  protected readonly isEmpty = computed(
    () => isBlank(this.document.value()?.description) && this.files.value()?.length === 0,
  );
  /** Null for those who may not open it. */
  protected readonly detailPage = toSignal(inject(PagesRegisterService).get(DOCUMENTS_PAGE_IDS.generalDocumentDetail));

  openFilePreview(fileId: number | null | undefined): void {
    if (fileId) this.previews.openFilePreview(fileId);
  }

  closeDialog(): void {
    this.dialog.close();
  }
}

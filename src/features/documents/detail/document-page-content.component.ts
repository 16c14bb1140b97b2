import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { DocumentsApiModule } from '../api/documents-api.module';
import { DocumentDetailComponent } from './document-detail.component';
import { DocumentFilesListComponent } from './document-files-list.component';

/** A document with its files, whichever way leads to it. */
@Component({
  selector: 'qor-document-page-content',
  imports: [
    DocumentDetailComponent,
    DocumentFilesListComponent,
    DocumentsApiModule,
    NoResultsComponent,
    PageColumnComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-column>
      <qor-document-detail #detail [documentId]="documentId()" />
      <qor-document-files-list [documentId]="documentId()" [emptyDataTpl]="empty" />
    </qor-page-column>
    <ng-template #empty>
      @if (detail.isEmpty()) {
        <qor-no-results
          illustration="no-file-document-dualtone"
          [subTitle]="'modules.documents/hints.not_any_content.desc' | transloco"
          [title]="'modules.documents/hints.not_any_content.title' | transloco"
        />
      }
    </ng-template>
  `,
})
export class DocumentPageContentComponent {
  readonly documentId = input<number>();
}

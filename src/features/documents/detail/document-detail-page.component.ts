import { Component } from '@angular/core';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { DocumentPageContentComponent } from './document-page-content.component';

/** A document of the club. */
@Component({
  selector: 'qor-document-detail-page',
  imports: [DocumentPageContentComponent],
  template: `<qor-document-page-content
    [pageId]="pages.generalDocumentDetail"
    [parentPageId]="pages.generalDocumentsIndex"
  />`,
})
export class DocumentDetailPageComponent {
  protected readonly pages = DOCUMENTS_PAGE_IDS;
}

import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { routeId } from '@core/pages/route-values';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { DocumentPageContentComponent } from './document-page-content.component';

@Component({
  selector: 'qor-document-detail-page',
  imports: [
    DocumentPageContentComponent,
    IonContent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="pages.generalDocumentsIndex" [title]="pages.generalDocumentDetail | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-document-page-content [documentId]="documentId()" />
    </ion-content>
  `,
})
export class DocumentDetailPageComponent {
  protected readonly pages = DOCUMENTS_PAGE_IDS;
  protected readonly documentId = routeId('documentId');
}

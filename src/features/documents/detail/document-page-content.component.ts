import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { routeId } from '@core/pages/route-values';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { DocumentsApiModule } from '../api/documents-api.module';
import { DocumentDetailComponent } from './document-detail.component';
import { DocumentFilesListComponent } from './document-files-list.component';

/** The document that the address names, with its files, whichever way leads to it. */
@Component({
  selector: 'qor-document-page-content',
  imports: [
    DocumentDetailComponent,
    DocumentFilesListComponent,
    DocumentsApiModule,
    IonContent,
    NoResultsComponent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId()" [title]="pageId() | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-document-detail #detail [documentId]="documentId()" />
        @if (!detail.isMissing()) {
          <qor-document-files-list [documentId]="documentId()" [emptyDataTpl]="empty" />
        }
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
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class DocumentPageContentComponent {
  readonly pageId = input.required<string>();
  readonly parentPageId = input.required<string>();

  protected readonly documentId = routeId('documentId');
}

import { Component, inject } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc } from '@core/query/data-grid-modifiers';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { AsPureArgumentForPipe } from '@kit/as-pure-argument-for/as-pure-argument-for.pipe';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import type { Document } from '../records/document';
import { documentsLoader } from './documents-loader';

/** The club's documents, the newest first. */
@Component({
  selector: 'qor-documents-list',
  imports: [
    AsPureArgumentForPipe,
    DynamicActionListComponent,
    EntityListShellComponent,
    NoResultsComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-entity-list [dataLoader]="loadDocuments" [emptyContentTpl]="empty" [options]="options" [recordTpl]="record" />
    <ng-template let-document #record>
      <qor-dynamic-action-list [items]="document | asPureArgumentFor: toItems" />
    </ng-template>
    <ng-template #empty>
      <qor-no-results
        illustration="no-file-document-dualtone"
        [subTitle]="'modules.documents/hints.no_documents.desc' | transloco"
        [title]="'modules.documents/hints.no_documents.title' | transloco"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DocumentsListComponent {
  private readonly translations = inject(TranslocoService);
  private readonly detailPage = inject(PagesRegisterService).getRawPage(DOCUMENTS_PAGE_IDS.generalDocumentDetail);

  protected readonly options = createDataGridOptions(sortByCreatedDesc);
  protected readonly loadDocuments = documentsLoader();

  protected readonly toItems = ({ id, name }: Document): DynamicActionListItem[] => [
    {
      type: 'pageLink',
      label$: name ? of(name) : this.translations.selectTranslate<string>(DOCUMENTS_PAGE_IDS.generalDocumentDetail),
      link: this.detailPage && fillPathParams(this.detailPage.absolutePath, id),
      icon: { name: 'app-documents' },
    },
  ];
}

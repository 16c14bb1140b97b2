import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  sortByCreatedDesc,
  withExceptColumns,
  withFilter,
  withSort,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { documentsLoader } from '@features/documents/list/documents-loader';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { TeamDocumentItemComponent } from './team-document-item.component';

/** The documents of a team, by name. */
@Component({
  selector: 'qor-team-documents-list',
  imports: [EntityListShellComponent, NoResultsComponent, TeamDocumentItemComponent, TranslocoPipe],
  template: `
    <qor-entity-list [dataLoader]="dataLoader" [emptyContentTpl]="empty" [options]="options()" [recordTpl]="record" />
    <ng-template let-document #record>
      @if (teamId(); as teamId) {
        <qor-team-document-item [document]="document" [teamId]="teamId" />
      }
    </ng-template>
    <ng-template #empty>
      <qor-no-results
        illustration="no-file-document-dualtone"
        [subTitle]="'modules.documents/hints.no_documents.desc' | transloco"
        [title]="'modules.documents/hints.no_documents.title' | transloco"
      />
    </ng-template>
  `,
})
export class TeamDocumentsListComponent {
  readonly teamId = input<number | null>();

  protected readonly options = computed(() => {
    const teamId = this.teamId();
    return teamId
      ? createDataGridOptions(
          sortByCreatedDesc,
          withFilter('team_ids', FilterOperator.EQUAL, teamId),
          withSort('name', 'ascend'),
          withExceptColumns(['description']),
          withoutPagination,
        )
      : null;
  });

  protected readonly dataLoader = documentsLoader();
}

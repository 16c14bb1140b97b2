import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, map, switchMap, take } from 'rxjs';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { createDataGridOptions, modifyDataGridOptions } from '@core/query/create-data-grid-options';
import {
  noModifier,
  sortByCreatedDesc,
  withExceptColumns,
  withFilter,
  withSort,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { DocumentsApiService } from '@features/documents/api/documents-api.service';
import type { Document } from '@features/documents/records/document';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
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
  private readonly documents = inject(DocumentsApiService);
  private readonly permissions = inject(GlobalPermissionsService);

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

  /** Who may read documents in general would also get those that are put away. */
  protected readonly dataLoader = (requestOptions: RequestOptions): Observable<PagedResponse<Document>> => {
    const { configuration } = coerceRequestOptions(requestOptions);
    return this.permissions
      .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.document, permissionType: 'read' })
      .pipe(
        take(1),
        map((canReadAll) =>
          modifyDataGridOptions(
            configuration.options ?? new DataGridOptions(),
            canReadAll ? withFilter('is_active', FilterOperator.EQUAL, true) : noModifier,
          ),
        ),
        switchMap((options) => this.documents.getAllWithMeta({ ...configuration, options })),
        take(1),
      );
  };
}

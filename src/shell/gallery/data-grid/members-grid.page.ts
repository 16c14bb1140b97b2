import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, Subject, forkJoin, map, of, switchMap, take } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { withPagination, withRelations, withVisibleCells } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { AdvancedFilterDefinition } from '@data-grid/add-ons/advanced-filters/advanced-filter-definition';
import type { DataGridBulkAction } from '@data-grid/add-ons/bulk-actions/data-grid-bulk-action';
import { DynamicDataViewComponent } from '@data-grid/dynamic-data-view/dynamic-data-view.component';
import { DYNAMIC_DATA_VIEW, type DynamicDataViewOptions } from '@data-grid/dynamic-data-view/dynamic-data-view-options';
import {
  ALIAS_ALWAYS_VISIBLE_FIXED_CELLS,
  type AlwaysVisibleFixedCell,
} from '@data-grid/dynamic-grid/dynamic-data-grid-cells';
import type { DataGridStatistic } from '@data-grid/dynamic-grid/statistics/data-grid-statistic';
import { AdvancedTeamGroupFilterModule } from '@data-grid/filters/team-group/advanced-team-group-filter.module';
import { CreatedAtFilterComponent } from '@data-grid/filters/timestamps/created-at-filter.component';
import { DynamicDataViewSchemasApiModule } from '@data-grid/schemas/api/dynamic-data-view-schemas-api.module';
import { DynamicDataViewSchemasApiService } from '@data-grid/schemas/api/dynamic-data-view-schemas-api.service';
import { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { permissionTableAction } from '@session/permissions/permission-table-action';
import { AgeFilterComponent } from './age-filter.component';
import { GenderFilterComponent } from './gender-filter.component';
import { MemberInitialsComponent } from './member-initials.component';
import { TeamGroupFilterComponent } from './team-group-filter.component';

const { LESS_THAN, GREATER_THAN_EQUAL } = FilterOperator;
const FIGURES = [
  { id: 'all', title: 'Everybody', filter: DataGridFilter.create() },
  { id: 'juniors', title: 'Under 18', filter: DataGridFilter.create([['age'], LESS_THAN, 18]) },
  { id: 'adults', title: 'Grown up', filter: DataGridFilter.create([['age'], GREATER_THAN_EQUAL, 18]) },
];

const INITIALS: AlwaysVisibleFixedCell = {
  tableHeadCell: { title: '' },
  component: { component: MemberInitialsComponent },
  componentParamsFactory: ({ properties }) => ({ name: String(properties['full_name']?.value ?? '') }),
};

/** The members of the demo club, as its staff would see them. `?figures` puts some above the grid. */
@Component({
  selector: 'qor-gallery-members-grid',
  imports: [DynamicDataViewComponent, DynamicDataViewSchemasApiModule],
  providers: [
    { provide: DYNAMIC_DATA_VIEW, useExisting: MembersGridPage },
    { provide: ALIAS_ALWAYS_VISIBLE_FIXED_CELLS, useValue: [INITIALS] },
  ],
  template: `<qor-dynamic-data-view />`,
})
export class MembersGridPage implements DynamicDataViewOptions {
  private readonly confirmService = inject(ConfirmService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly schemasApi = inject(DynamicDataViewSchemasApiService);
  private readonly route = inject(ActivatedRoute);
  private readonly changed$ = new Subject<number>();

  readonly DYNAMIC_DATA_VIEW_NAME = 'management_members';
  readonly FE_UNIQUE_DATA_VIEW_NAME = 'gallery/members';
  readonly EXPORT_DATA_VIEW_NAME = 'members';
  readonly DATA_ITEM_REFERENCE_TYPE = REFERENCE_TYPE.member;
  readonly ALWAYS_LOADED_PROPERTIES = ['full_name'];
  readonly ALLOW_FULLTEXT_AMONG_DELETED = true;
  readonly SHOULD_RELOAD_DATA$ = this.changed$.pipe(
    map((changedId) => (rows: readonly DynamicDataViewDataItem[]) => rows.some(({ id }) => id === changedId)),
  );

  readonly TABLE_ROW_ACTIONS: TableRowAction<DynamicDataViewDataItem>[] = [
    { title: ({ properties }) => String(properties['full_name']?.value), isHelpText: true },
    { title: () => 'Load again', action: ({ id }) => this.changed$.next(id) },
    permissionTableAction<DynamicDataViewDataItem, TableRowAction<DynamicDataViewDataItem>>(
      { title: 'shared/actions.update.val', action: ({ id }) => this.toasts.success(`Member ${id}`) },
      { permission: 'write' },
    ),
  ];

  readonly getDataGridStatisticsFn$ = this.route.snapshot.queryParamMap.has('figures')
    ? () => this.countFigures()
    : undefined;
  readonly dataGridStatisticsFragmentObserverFn$ = () => this.route.fragment;

  createDefaultOptions() {
    return createDataGridOptions(withPagination(), withRelations(['has_access', 'image_id']));
  }

  getAdvancedFilters$(): Observable<AdvancedFilterDefinition[]> {
    return of([
      {
        component: { component: AgeFilterComponent },
        name$: of('Member’s age'),
        description$: of('In whole years, today.'),
      },
      { component: { component: GenderFilterComponent }, name$: of('Gender'), description$: of('') },
      {
        component: { component: TeamGroupFilterComponent, module: AdvancedTeamGroupFilterModule },
        name$: of('Organisational unit'),
        description$: of('Where the member’s teams belong.'),
      },
      {
        component: { component: CreatedAtFilterComponent },
        name$: this.translations.selectTranslate<string>('shared/labels.created_date.val'),
        description$: of('When the member was entered here.'),
      },
    ]);
  }

  getBulkActions$(): Observable<DataGridBulkAction[]> {
    return of([
      { title: 'Say hello', action: (ids) => this.greet(ids) },
      {
        title: 'shared/actions.delete.val',
        isDanger: true,
        action: (ids) =>
          this.confirmService.confirm({ message: 'shared/actions.delete.desc' }).pipe(switchMap(() => this.greet(ids))),
      },
      { title: 'Change your mind', action: () => EMPTY },
    ]);
  }

  private greet(ids: readonly number[]): Observable<unknown> {
    this.toasts.success(`Hello ${ids.join(', ')}`);
    return of(ids);
  }

  private countFigures(): Observable<DataGridStatistic[]> {
    const load = this.schemasApi.createDataViewDataLoader(
      'data-views/management_members/rows',
      DynamicDataViewDataItem,
    );
    const none = [withPagination(0), withVisibleCells([])];
    return forkJoin(
      FIGURES.map(({ id, title, filter }) =>
        load(createDataGridOptions(...none, (options) => (options.filter = filter.clone()))).pipe(
          take(1),
          map(({ meta }) => ({
            fragmentAndAggregationId: id,
            aggregation: { filter },
            aggregationValue: meta?.item_count ?? 0,
            isDefault: id === 'all',
            title$: of(title),
          })),
        ),
      ),
    );
  }
}

import {
  Component,
  ErrorHandler,
  type Signal,
  type TemplateRef,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { catchError, combineLatest, distinctUntilChanged, map, of, switchMap } from 'rxjs';
import { InternationalizationApiModule } from '@core/i18n/api/internationalization-api.module';
import { I18nService } from '@core/i18n/i18n.service';
import { cloneDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { DataGridOptions } from '@core/query/data-grid-options';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { DataGridComponent } from '@data-grid/grid/data-grid.component';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { DynamicContentValueComponentDirective } from '@kit/dynamic-content/dynamic-content-value-component.directive';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { SelectedReplicationService } from '@kit/replicated-value/selected-replication.service';
import { createDynamicDataGridHeadCells } from './create-dynamic-data-grid-head-cells';
import { DynamicDataGridCellContentComponent } from './dynamic-data-grid-cell-content.component';
import { ALIAS_ALWAYS_VISIBLE_FIXED_CELLS, PRIORITIZED_FULL_WIDTH_CELL_KEYS } from './dynamic-data-grid-cells';
import type { DynamicDataGridSchemaItem } from './dynamic-data-grid-schema-item';
import {
  type DataGridStatistic,
  type DataGridStatisticsFn,
  isAggregationFragmentDataGridStatistic,
} from './statistics/data-grid-statistic';
import { DynamicDataGridStatisticsComponent } from './statistics/dynamic-data-grid-statistics.component';

type Addons = readonly AddonWithConfiguration[] | null;

const KEEP_DEFAULTS = { preserveFiltersDefaultFlag: true };

/** A grid whose columns the gateway describes, with figures above it. */
@Component({
  selector: 'qor-dynamic-data-grid',
  imports: [
    DataGridComponent,
    DynamicContentValueComponentDirective,
    DynamicContentValuesComponent,
    DynamicDataGridCellContentComponent,
    DynamicDataGridStatisticsComponent,
    InternationalizationApiModule,
    TableBodyDirective,
  ],
  providers: [SelectedReplicationService],
  template: `
    @if (options()) {
      <qor-dynamic-content-values>
        @if (statistics()?.length) {
          <qor-dynamic-data-grid-statistics
            [dataGridStatistics]="statistics() ?? []"
            [options]="options()"
            (activeAggregationStatisticFilter)="addFilterToOptions($event)"
          />
        } @else if (dataGridStatisticsFn$() && !statistics()) {
          <div class="figures-to-come"></div>
        }
        <qor-data-grid
          [aboveAddons]="aboveAddons()"
          [actions]="actions()"
          [allowFulltextSearchWithinDeleted]="allowFulltextSearchWithinDeleted()"
          [alwaysPrependAddons]="alwaysPrependAddons()"
          [appendAddons]="appendAddons()"
          [data]="data()"
          [dataGridOptions]="options()"
          [emptyDataMessage]="emptyDataMessage()"
          [headCells]="headCells()"
          [isLoading]="isLoading()"
          [prependAddons]="prependAddons()"
          [showFulltext]="showFulltext()"
          [useSimplePaginator]="useSimplePaginator()"
          (dataGridOptionsChange)="handleDataGridOptionsChange($event)"
        >
          <ng-template let-row qorTableBody [typeDef]="rowType">
            @for (cell of fixedCells; track cell) {
              <td>
                <ng-container
                  [qorDynamicContentValueComponent]="cell.component.component"
                  [qorDynamicContentValueComponentInjector]="cell.component.parentInjector"
                  [qorDynamicContentValueComponentModule]="cell.component.module"
                  [qorDynamicContentValueComponentParams]="cell.componentParamsFactory(row)"
                />
              </td>
            }
            @for (cell of schema(); track cell.key) {
              <td><qor-dynamic-data-grid-cell-content [cell]="cell" [dataItem]="row" /></td>
            }
          </ng-template>
        </qor-data-grid>
      </qor-dynamic-content-values>
    }
  `,
  styles: `
    /* The rows are there first, and shouldn't jump. */
    .figures-to-come {
      height: 4.5rem;
    }
  `,
})
export class DynamicDataGridComponent {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly prioritizedKeys = inject(PRIORITIZED_FULL_WIDTH_CELL_KEYS, { optional: true });

  /** The visible columns in their order. */
  readonly schema = input<readonly DynamicDataGridSchemaItem[]>([]);
  readonly data = input<readonly DynamicDataViewDataItem[] | null>();
  readonly dataGridOptions = input<DataGridOptions | null>();
  readonly dataGridStatisticsFn$ = input<DataGridStatisticsFn | null>();
  readonly actions = input<readonly TableRowAction<DynamicDataViewDataItem>[] | null>();
  readonly emptyDataMessage = input<string | TemplateRef<unknown> | null>();
  readonly isLoading = input(false);
  readonly showFulltext = input(false);
  readonly allowFulltextSearchWithinDeleted = input(false);
  readonly useSimplePaginator = input(false);
  readonly alwaysPrependAddons = input<Addons>();
  readonly prependAddons = input<Addons>();
  readonly appendAddons = input<Addons>();
  readonly aboveAddons = input<Addons>();

  readonly dataGridOptionsChange = output<DataGridOptions>();
  /** The filter of the chosen figure, or null. */
  readonly activeAggregationStatisticFilterChange = output<DataGridFilter | null>();

  protected readonly rowType!: DynamicDataViewDataItem;
  protected readonly fixedCells = inject(ALIAS_ALWAYS_VISIBLE_FIXED_CELLS, { optional: true }) ?? [];
  protected readonly headCells = computed(() =>
    createDynamicDataGridHeadCells(this.schema(), this.fixedCells, this.prioritizedKeys?.prioritizedFullWidthCellKeys),
  );

  /** Changed in place, so every write counts as new. */
  protected readonly options = linkedSignal({
    source: this.dataGridOptions,
    computation: (options) => options,
    equal: () => false,
  });

  protected readonly statistics: Signal<readonly DataGridStatistic[] | undefined> = toSignal(
    combineLatest([
      toObservable(this.options).pipe(
        map((options) => options?.clone()),
        distinctUntilChanged((before, now) => DataGridOptions.areOptionsSame(before, now)),
      ),
      toObservable(this.dataGridStatisticsFn$),
    ]).pipe(
      switchMap(([options, load]) =>
        (load ? load(options) : of<readonly DataGridStatistic[]>([])).pipe(
          catchError((error: unknown) => {
            this.errorHandler.handleError(error);
            return of(this.statistics() ?? []);
          }),
        ),
      ),
    ),
  );

  constructor() {
    inject(SelectedReplicationService).selectReplication(inject(I18nService).languageId);
  }

  protected handleDataGridOptionsChange(options: DataGridOptions): void {
    this.options.set(options);
    this.dataGridOptionsChange.emit(options);
  }

  /** Puts the filter of the chosen figure in place of those of the others. It doesn't count as the user's own. */
  protected addFilterToOptions(filter: DataGridFilter | null): void {
    const options = this.options();
    if (!options) return;
    const changed = cloneDataGridOptions(options, KEEP_DEFAULTS);
    if (filter) {
      const figures = (this.statistics() ?? []).filter(isAggregationFragmentDataGridStatistic);
      const known = figures.flatMap(({ aggregation }) => aggregation.filter.filters);
      for (const { fields } of known) changed.filter.removeFilter(fields);
      for (const { fields, operator, value } of filter.filters) {
        changed.filter.resolveFilter(fields, operator, value, true);
      }
    }
    this.activeAggregationStatisticFilterChange.emit(filter);
    if (!DataGridOptions.areOptionsSame(options, changed)) this.handleDataGridOptionsChange(changed);
  }
}

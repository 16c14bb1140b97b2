import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { castToDate } from '@core/lib/cast-to-date';
import { formatWireDate } from '@core/lib/format-wire-date';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { FILTER_STYLES } from './filter-styles';

export enum HealthCheckupFilterState {
  indifferent = 'indifferent',
  valid = 'valid',
  invalid = 'invalid',
  missing = 'missing',
}

const WATCHED = ['watch_health_checkup'];
const ENDS = ['health_checkup_to'];
const VALID = ['health_checkup_valid'];
const MISSING = ['health_checkup_missing'];

/** Asks whose medical check-ups are watched, and how they stand. */
@Component({
  selector: 'qor-health-checkup-filter',
  imports: [
    DateControlShellComponent,
    FormsModule,
    SelectControlShellComponent,
    ToggleSwitchControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-toggle-switch-control
      inputSize="small"
      [label]="'shared/labels.watched.val' | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="'shared/labels.not_watched.val' | transloco"
      [ngModel]="watchHealthCheckup"
      (ngModelChange)="watchHealthCheckup = $event; updateFilterValue()"
    />
    @if (watchHealthCheckup) {
      <qor-select-control
        [ngModel]="useDateRange"
        [options]="modes"
        (ngModelChange)="useDateRange = $event; updateFilterValue()"
      />
      @if (useDateRange) {
        <div>
          <qor-date-control
            [label]="'shared/labels.from.val' | transloco"
            [ngModel]="from"
            (ngModelChange)="from = $event; updateFilterValue()"
          />
          <qor-date-control
            [label]="'shared/labels.to.val' | transloco"
            [ngModel]="to"
            (ngModelChange)="to = $event; updateFilterValue()"
          />
        </div>
      } @else {
        <qor-select-control
          [ngModel]="stateFilter"
          [options]="states"
          (ngModelChange)="stateFilter = $event; updateFilterValue()"
        />
      }
    }
  `,
  styles: [
    FILTER_STYLES,
    `
      div {
        display: grid;
        grid-template-columns: repeat(auto-fit, minmax(min(100%, 8rem), 1fr));
        gap: var(--qor-space-2);
      }
    `,
  ],
})
export class HealthCheckupFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [WATCHED, ENDS, VALID, MISSING];

  private readonly translations = inject(TranslocoService);

  readonly columnsName = WATCHED;
  watchHealthCheckup = true;
  useDateRange = false;
  stateFilter = HealthCheckupFilterState.indifferent;
  from?: Date | null;
  to?: Date | null;

  protected readonly modes = [
    this.option(false, 'modules.members.filters/medical_checkup.labels.status.val'),
    this.option(true, 'modules.members.filters/medical_checkup.labels.date_range.val'),
  ];
  protected readonly states = [
    this.option(HealthCheckupFilterState.indifferent, 'shared/labels.indifferent.val'),
    this.option(HealthCheckupFilterState.valid, 'modules.members.filters/medical_checkup.labels.valid.val'),
    this.option(HealthCheckupFilterState.invalid, 'modules.members.filters/medical_checkup.labels.invalid.val'),
    this.option(HealthCheckupFilterState.missing, 'modules.members.filters/medical_checkup.labels.not_submitted.val'),
  ];

  updateFilterValue(): void {
    const { filter, watchHealthCheckup, useDateRange, stateFilter, from, to } = this;
    const { EQUAL, GREATER_THAN_EQUAL, LESS_THAN_EQUAL } = FilterOperator;
    for (const columns of HealthCheckupFilterComponent.relatedFilters) filter.removeFilter(columns);
    filter.resolveFilter(WATCHED, EQUAL, watchHealthCheckup);
    if (!watchHealthCheckup) return;
    if (useDateRange) {
      filter.resolveFilter(ENDS, GREATER_THAN_EQUAL, from ? formatWireDate(from) : undefined);
      filter.resolveFilter(ENDS, LESS_THAN_EQUAL, to ? formatWireDate(to) : undefined);
    } else if (stateFilter === HealthCheckupFilterState.missing) filter.resolveFilter(MISSING, EQUAL, true);
    else if (stateFilter !== HealthCheckupFilterState.indifferent) {
      filter.resolveFilter(VALID, EQUAL, stateFilter === HealthCheckupFilterState.valid);
    }
  }

  protected override filterSet(): void {
    const watched = this.filter.findFilterByColumns(WATCHED);
    if (watched) this.watchHealthCheckup = !!watched.value;
    if (this.watchHealthCheckup) this.restoreState();
    this.updateFilterValue();
  }

  private restoreState(): void {
    const ends = this.filter.findAllFiltersByColumns(ENDS);
    const dateOf = (wanted: FilterOperator): Date | null => {
      const value = ends.find(({ operator }) => operator === wanted)?.value;
      return value ? castToDate(value) : null;
    };
    this.from = dateOf(FilterOperator.GREATER_THAN_EQUAL);
    this.to = dateOf(FilterOperator.LESS_THAN_EQUAL);
    this.useDateRange = !!this.from || !!this.to;
    if (this.useDateRange) return;
    const valid = this.filter.findFilterByColumns(VALID);
    const { valid: isValid, invalid, missing } = HealthCheckupFilterState;
    if (valid) this.stateFilter = valid.value === true ? isValid : invalid;
    else if (this.filter.findFilterByColumns(MISSING)?.value === true) this.stateFilter = missing;
  }

  private option<T>(value: T, label: string) {
    return { value, label: this.translations.translate<string>(label) };
  }
}

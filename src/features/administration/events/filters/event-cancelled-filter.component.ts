import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { EventCancellationTypesApiService } from '@features/events/api/event-cancellation-types-api.service';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';

/** Asks for events that were cancelled, for any reason or for some, or for the others. */
@Component({
  selector: 'qor-event-cancelled-filter',
  imports: [
    EventsApiModule,
    FormsModule,
    SelectControlShellComponent,
    ToggleSwitchControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-toggle-switch-control
      inputSize="small"
      [label]="'modules.events.filters/event_cancellation_type.labels.is_cancelled.val' | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="'modules.events.filters/event_cancellation_type.labels.is_not_cancelled.val' | transloco"
      [ngModel]="isCancelled()"
      (ngModelChange)="isCancelled.set($event); updateFilterValue()"
    />
    @if (isCancelled() && reasons()?.length) {
      <qor-select-control
        mode="multiple"
        [allowSearch]="true"
        [labelOnTop]="true"
        [ngModel]="reasonIds()"
        [options]="reasons() ?? []"
        [placeholder]="'modules.events/labels.cancellation_type.val' | transloco"
        (ngModelChange)="reasonIds.set($event ?? []); updateFilterValue()"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
})
export class EventCancelledFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['event_cancellation_type_id'], ['is_archived']];

  readonly columnsName = EventCancelledFilterComponent.relatedFilters[0];

  protected readonly isCancelled = signal(true);
  protected readonly reasonIds = signal<readonly number[]>([]);
  protected readonly reasons = toSignal(
    loadFilterOptions(inject(EventCancellationTypesApiService), { label: ({ label }) => label }),
  );

  /** Clubs without reasons cancel without one, so that any reason at all is never asked for. */
  updateFilterValue(): void {
    const [reason, archived] = EventCancelledFilterComponent.relatedFilters;
    this.filter.removeFilter(reason);
    this.filter.removeFilter(archived);
    this.filter.resolveFilter(archived, FilterOperator.EQUAL, this.isCancelled());
    if (this.isCancelled() && this.reasonIds().length) {
      this.filter.resolveFilter(reason, FilterOperator.IN, this.reasonIds());
    }
  }

  protected override filterSet(): void {
    const [reason, archived] = EventCancelledFilterComponent.relatedFilters.map((columns) =>
      this.filter.findFilterByColumns(columns),
    );
    this.isCancelled.set(!archived || !!archived.value);
    this.reasonIds.set(Array.isArray(reason?.value) ? (reason.value as number[]) : []);
    this.updateFilterValue();
  }
}

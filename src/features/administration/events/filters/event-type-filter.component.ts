import { Component, inject } from '@angular/core';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { ManagementEventTypesApiService } from '@features/events/api/management-event-types-api.service';
import { loadOptions } from './load-options';

/** Asks for trainings, matches and the like. */
@Component({
  selector: 'qor-event-type-filter',
  imports: [BaseAdvancedSelectFilterComponent, EventsApiModule],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class EventTypeFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['event_type_id']];

  readonly columnsName = EventTypeFilterComponent.relatedFilters[0];
  override readonly isMultiple = true;
  readonly options$ = loadOptions(
    inject(ManagementEventTypesApiService).getAll(createDataGridOptions(withoutPagination)),
    ({ id, name }) => ({ value: id, label: name ?? '' }),
  );
}

import { Component, inject } from '@angular/core';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { ManagementEventTypesApiService } from '@features/events/api/management-event-types-api.service';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';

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
  readonly options$ = loadFilterOptions(inject(ManagementEventTypesApiService));
}

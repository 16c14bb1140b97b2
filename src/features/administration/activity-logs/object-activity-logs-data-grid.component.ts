import { Component, computed, input } from '@angular/core';
import { DataGridFilterItem } from '@core/query/data-grid-filter-item';
import { FilterOperator } from '@core/query/filter-operator';
import { ActivityLogField } from '../records/activity-log-field';
import { ActivityLogDataGridComponent } from './activity-log-data-grid.component';

/** What happened to one record. */
@Component({
  selector: 'qor-object-activity-logs-data-grid',
  imports: [ActivityLogDataGridComponent],
  template: `
    @if (filterItems(); as items) {
      <qor-activity-log-data-grid [filterItems]="items" />
    }
  `,
})
export class ObjectActivityLogsDataGridComponent {
  readonly objectType = input<number | null>();
  readonly objectId = input<number | string | null>();

  protected readonly filterItems = computed(() => {
    const [objectType, objectId] = [this.objectType(), this.objectId()];
    if (!objectType || !objectId) return null;
    return [
      new DataGridFilterItem([ActivityLogField.object_type], FilterOperator.EQUAL, objectType),
      new DataGridFilterItem([ActivityLogField.model_id], FilterOperator.EQUAL, objectId),
    ];
  });
}

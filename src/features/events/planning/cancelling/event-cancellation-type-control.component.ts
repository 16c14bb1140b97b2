import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByPosition, withOnlyColumns } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { EventCancellationTypesApiService } from '../../api/event-cancellation-types-api.service';
import { EventsApiModule } from '../../api/events-api.module';
import type { EventCancellationType } from '../../records/event-cancellation-type';
import { EventCancellationTypeProperty } from '../../records/event-cancellation-type-property';

const { id, label, note_type } = EventCancellationTypeProperty;

/** Why an event is cancelled, as a whole record. */
@Component({
  selector: 'qor-event-cancellation-type-control',
  imports: [EventsApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(EventCancellationTypeControlComponent)],
})
export class EventCancellationTypeControlComponent extends BaseFulltextSelectControl<
  EventCancellationType,
  EventCancellationType
> {
  private readonly cancellationTypes = inject(EventCancellationTypesApiService);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<EventCancellationType>> {
    return this.cancellationTypes.getAllWithMeta(query);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(withOnlyColumns([id, label, note_type]), sortByPosition);
  }

  override mapItemToOption(type: EventCancellationType): SelectControlOption<EventCancellationType> {
    return { value: type, label: type.label };
  }

  override getValueIdentifier(type: EventCancellationType): number {
    return type.id;
  }
}

import { Component, Input, type TemplateRef, inject, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { createDataGridOptions, modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, noModifier, sortByOrder, withFilter } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { RemoteIconComponent } from '@kit/remote-icon/remote-icon.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { EventsApiModule } from '../api/events-api.module';
import { ManagementEventTypesApiService } from '../api/management-event-types-api.service';
import { EventFilterProperty } from '../records/event-filter-property';
import type { EventType } from '../records/event-type';

const onlyWith = (field: string, value: boolean): DataGridModifier => withFilter(field, FilterOperator.EQUAL, value);

/** Training, match, meeting: the kinds of events that the club has, as whole records. */
@Component({
  selector: 'qor-event-type-control',
  imports: [
    EventsApiModule,
    ItemTextComponent,
    RemoteIconComponent,
    TypedTemplateDirective,
    VersatileControlValueAccessorComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
      [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
    />
    <ng-template #option let-option [qorTypedTpl]="optionContext">
      @if (option.value; as type) {
        @if (type.icon_id) {
          <qor-remote-icon
            size="16px"
            aria-hidden="true"
            [color]="type.invertedColor"
            [iconId]="type.icon_id"
            [style.background]="type.color"
          />
        }
        <qor-item-text>{{ type.name }}</qor-item-text>
      }
    </ng-template>
  `,
  styles: [
    CONTROL_SHELL_STYLES,
    `
      qor-remote-icon {
        flex: none;
        width: 28px;
        height: 28px;
        margin-inline-end: var(--qor-space-3);
        border-radius: 50%;
      }
    `,
  ],
  providers: [provideFulltextSelect(EventTypeControlComponent)],
})
export class EventTypeControlComponent extends BaseFulltextSelectControl<EventType, EventType> {
  static readonly versatileConfiguration: VersatileConfiguration = {
    versatileExcludedInputs: ['onlyWithoutAttendance', 'onlyActive'],
  };

  private readonly eventTypes = inject(ManagementEventTypesApiService);
  private readonly optionTemplate = viewChild.required<TemplateRef<unknown>>('option');

  @Input() onlyWithoutAttendance = true;
  @Input() onlyActive = true;

  protected readonly optionContext!: { $implicit: SelectControlOption<EventType> };
  override readonly customOptionTemplate$ = toObservable(this.optionTemplate);

  /** An event keeps its type, whatever is offered now. */
  override loadItems$(query: DataGridOptions): Observable<PagedResponse<EventType>> {
    const isLookedUp = !!query.filter.findFilterByColumns([EventFilterProperty.id]);
    const offered = isLookedUp
      ? []
      : [
          this.onlyWithoutAttendance ? onlyWith(EventFilterProperty.has_attendance, false) : noModifier,
          this.onlyActive ? onlyWith(EventFilterProperty.is_active, true) : noModifier,
        ];
    return this.eventTypes.getAllWithMeta(modifyDataGridOptions(query, ...offered));
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(sortByOrder);
  }

  override mapItemToOption(type: EventType): SelectControlOption<EventType> {
    return { value: type, label: type.name };
  }

  override getValueIdentifier({ id }: EventType): number {
    return id;
  }
}

import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { BooleanValueComponent } from '@kit/boolean-value/boolean-value.component';
import { IconComponent } from '@kit/icon/icon.component';

export interface EventRecurrence {
  id: number;
  name?: string | null;
  is_repetitive?: boolean | null;
}

/**
 * Marks events that take place again and again. Phones show no tooltips, so the mark is named; there the name of the
 * column stands beside each value, so that nothing at all would read as a yes.
 */
@Component({
  selector: 'qor-management-all-events-name-cell',
  imports: [BooleanValueComponent, IconComponent, TranslocoPipe],
  template: `
    @if (value().is_repetitive) {
      <qor-icon icon="recurring-event" width="16px" />
      {{ 'modules.events/labels.recurring_event.title' | transloco }}
    } @else {
      <qor-boolean-value [value]="false" />
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
    }
  `,
})
export class EventRecurrenceCellComponent {
  readonly value = input.required<EventRecurrence>();
}

import { Component, inject, input } from '@angular/core';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { EventAttendanceItemListComponent } from './event-attendance-item-list.component';
import type { NotStatedAttendances } from './not-stated-attendances';

@Component({
  selector: 'qor-not-stated-event-attendances-modal-content',
  imports: [EventAttendanceItemListComponent],
  template: `
    <qor-event-attendance-item-list
      [event]="attendances().event()"
      [eventAttendances]="attendances().eventAttendances()"
      [presentingElement]="dialog?.contentElementRef"
      [statedEventAttendances]="attendances().statedEventAttendances()"
    />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class NotStatedEventAttendancesModalContentComponent {
  protected readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });

  readonly attendances = input.required<NotStatedAttendances>();
}

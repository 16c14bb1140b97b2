import { Component, type OnInit } from '@angular/core';
import { EventItemComponent } from '../row/event-item.component';
import { VersatileBaseEventComponent } from './versatile-base-event.component';

/** A plain row, which a phone has room for. */
@Component({
  selector: 'qor-touch-base-event',
  imports: [EventItemComponent],
  template: `
    @if (event) {
      <qor-event-item [event]="event" [isClickable]="false" [showAttendanceChooser]="false" />
    }
  `,
})
export class TouchBaseEventComponent extends VersatileBaseEventComponent implements OnInit {
  ngOnInit(): void {
    this.observeExternalEventChanges();
  }
}

import { Component, input } from '@angular/core';
import { RemoteIconComponent } from '@kit/remote-icon/remote-icon.component';
import type { EventType } from '../records/event-type';

@Component({
  selector: 'qor-event-type-icon',
  imports: [RemoteIconComponent],
  template: `
    @let type = eventType();
    @if (type?.icon_id) {
      <qor-remote-icon
        [color]="type?.invertedColor"
        [iconId]="type?.icon_id"
        [size]="width()"
        [style.background]="type?.color"
      />
    }
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
    }

    qor-remote-icon {
      padding: 3px;
      border-radius: 50%;
    }
  `,
})
export class EventTypeIconComponent {
  readonly eventType = input<EventType | null>();
  /** A CSS length. */
  readonly width = input('16px');
}

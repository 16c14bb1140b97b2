import { Component, computed, input } from '@angular/core';
import { RealPlaceValueComponent } from '@features/places/elements/real-place-value.component';
import type { Event } from '../records/event';

/** Where an event is; nothing when nobody has said. */
@Component({
  selector: 'qor-event-place',
  imports: [RealPlaceValueComponent],
  template: `
    @if (place(); as place) {
      <qor-real-place-value [showDrawer]="showDrawer()" [useTextOverflow]="useTextOverflow()" [value]="place" />
    }
  `,
})
export class EventPlaceComponent {
  readonly event = input<Event | null>();
  readonly showDrawer = input(true);
  readonly useTextOverflow = input(false);

  protected readonly place = computed(() => {
    const { related_place, place, place_id } = this.event() ?? {};
    const name = related_place?.hierarchy_full_name || related_place?.name || place;
    return name ? { id: place_id ?? undefined, name } : null;
  });
}

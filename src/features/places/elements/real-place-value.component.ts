import { Component, computed, input } from '@angular/core';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import { ObjectReferenceValueComponent } from '@kit/object-reference-value/object-reference-value.component';
import { parseOnlineMeetingLink } from '@core/lib/parse-online-meeting-link';
import { PLACE_REFERENCE_TYPE, type Place } from '../records/place';

/** Where an event is: a place of the club, the link of an online meeting, or whatever somebody has written. */
@Component({
  selector: 'qor-real-place-value',
  imports: [ExternalLinkValueComponent, ObjectReferenceValueComponent],
  template: `
    @if (reference(); as place) {
      <qor-object-reference-value [value]="place" />
    } @else if (placeLink(); as link) {
      <qor-external-link-value [displayValue]="link.text" [value]="link.url" />
    } @else {
      {{ value()?.name }}
    }
  `,
  styles: `
    :host(.one-line) {
      display: block;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
  host: { '[class.one-line]': 'useTextOverflow()' },
})
export class RealPlaceValueComponent {
  readonly value = input<Partial<Pick<Place, 'id' | 'name'>> | null>(null);
  /** Whether a place of the club opens its drawer, once the app has one. */
  readonly showDrawer = input(true);
  readonly useTextOverflow = input(false);

  protected readonly placeLink = computed(() => parseOnlineMeetingLink(this.value()?.name));
  protected readonly reference = computed(() => {
    const { id, name } = this.value() ?? {};
    return id ? { type: PLACE_REFERENCE_TYPE, id, name, exists: this.showDrawer() } : null;
  });
}

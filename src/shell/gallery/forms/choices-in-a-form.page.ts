import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { EventFormComponent } from './event-form.component';
import type { ExampleEvent } from './example-event';
import { ExampleEventsApiModule, ExampleEventsApiService } from './example-events-api.module';

@Component({
  selector: 'qor-gallery-choices-in-a-form',
  imports: [EventFormComponent, ExampleEventsApiModule, GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="From the gateway and back">
      @if (event(); as event) {
        <qor-gallery-event-form [event]="event" (formSubmit)="save($event)" />
      }
    </qor-gallery-example>
  `,
})
export class ChoicesInAFormPage {
  private readonly events = inject(ExampleEventsApiService);

  protected readonly event = toSignal(this.events.getSingle(1));

  /** The gateway's answer is told by the app's usual toast. */
  protected save(event: ExampleEvent): void {
    this.events.update(event).subscribe();
  }
}

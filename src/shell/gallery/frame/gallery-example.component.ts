import { Component, input } from '@angular/core';

/** One element, or one of its states, under a heading. */
@Component({
  selector: 'qor-gallery-example',
  template: `
    <h2>{{ heading() }}</h2>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    h2 {
      margin: 0 0 var(--qor-space-3);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-weight: 500;
      letter-spacing: 0;
    }
  `,
})
export class GalleryExampleComponent {
  readonly heading = input.required<string>();
}

import { Component, input } from '@angular/core';

/** A name and what it stands for; in large type one below the other. */
@Component({
  selector: 'qor-gallery-value',
  template: `
    <div class="name">{{ name() }}</div>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--qor-space-3);
      margin-block-end: var(--qor-space-3);
    }

    div {
      flex: 1 1 9rem;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .name {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class GalleryValueComponent {
  readonly name = input.required<string>();
}

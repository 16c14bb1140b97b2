import { Component, input } from '@angular/core';

export type ItemTextSize = 'normal' | 'small' | 'subtitle' | 'headline';

/** A line of text in a list row. */
@Component({
  selector: 'qor-item-text',
  template: `<ng-content />`,
  host: { '[class]': "'size--' + size()" },
  styles: `
    :host {
      display: block;
      font-size: var(--qor-text-l);
      line-height: 1.3;
      hyphens: auto;
      overflow-wrap: anywhere;
    }

    /* What a page is about, at its head. */
    :host(.size--headline) {
      font-size: var(--qor-text-xl);
      font-weight: 650;
      line-height: 1.25;
    }

    :host(.size--small) {
      font-size: var(--qor-text-m);
    }

    :host(.size--subtitle) {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }
  `,
})
export class ItemTextComponent {
  readonly size = input<ItemTextSize>('normal');
}

import { Component } from '@angular/core';

/** Stands above a list and names it. */
@Component({
  selector: 'qor-list-heading',
  template: `<ng-content />`,
  styles: `
    :host {
      display: block;
      color: var(--color, var(--theme-color-medium-text));
      font-size: var(--qor-text-s);
      font-weight: 400;
    }

    :host-context(.ios) {
      letter-spacing: 0.4px;
      text-transform: uppercase;
    }

    :host(.v-br) {
      font-weight: 600;
    }
  `,
  host: { role: 'heading', 'aria-level': '2' },
})
export class ListHeadingComponent {}

import { Component } from '@angular/core';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** Stands above a list and names it. */
@Component({
  selector: 'qor-list-heading',
  template: `<ng-content />`,
  styles: `
    :host {
      --color: var(--theme-color-medium-text);

      display: block;
      color: var(--color);
      font-size: var(--qor-text-s);
      font-weight: 400;
    }

    :host-context(.ios) {
      letter-spacing: 0.4px;
      text-transform: uppercase;
    }

    :host(.semibold) {
      font-weight: 600;
    }
  `,
  host: { role: 'heading', 'aria-level': '2', '[class.semibold]': 'isBrowser' },
})
export class ListHeadingComponent {
  protected readonly isBrowser = injectIsBrowser();
}

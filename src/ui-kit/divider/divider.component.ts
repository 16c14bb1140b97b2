import { Component } from '@angular/core';

/** Sets sections of a page apart; its content is the title of what follows. */
@Component({
  selector: 'qor-divider',
  template: `<h2><ng-content /></h2>`,
  styles: `
    :host {
      display: block;
      margin-block: var(--qor-space-6) var(--qor-space-4);
      border-block-end: 2px solid var(--theme-line);
    }

    h2 {
      margin: 0;
      padding-block: var(--qor-space-2);
      overflow: hidden;
      font-size: var(--qor-text-l);
      font-weight: 700;
      line-height: 1.3;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    h2:empty {
      display: none;
    }
  `,
})
export class DividerComponent {}

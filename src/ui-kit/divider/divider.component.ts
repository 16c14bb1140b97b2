import { Component } from '@angular/core';
import { FittedTextDirective } from '@kit/fitted-text/fitted-text.directive';

/** Sets sections of a page apart; its content is the title of what follows. */
@Component({
  selector: 'qor-divider',
  imports: [FittedTextDirective],
  template: `<h2>
    <span qorFittedText><ng-content /></span>
  </h2>`,
  styles: `
    :host {
      display: block;
      margin-block: var(--qor-space-6) var(--qor-space-4);
      border-block-end: 2px solid var(--theme-line);
    }

    h2 {
      margin: 0;
      padding-block: var(--qor-space-2);
      font-size: var(--qor-text-l);
      font-weight: 700;
      line-height: 1.3;
    }

    h2:has(:empty) {
      display: none;
    }
  `,
})
export class DividerComponent {}

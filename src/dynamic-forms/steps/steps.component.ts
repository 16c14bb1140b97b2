import { Component } from '@angular/core';

/** How far somebody has come: its steps in a row, joined by lines. */
@Component({
  selector: 'qor-steps',
  template: `<ng-content />`,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }
  `,
  host: { role: 'list' },
})
export class StepsComponent {}

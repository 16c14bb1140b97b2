import { Component } from '@angular/core';

/** The blocks of a page, one below the other, in a column that stays readable on a wide screen. */
@Component({
  selector: 'qor-page-column',
  template: `<ng-content />`,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
      max-width: 40rem;
      margin-inline: auto;
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-6) + var(--ion-safe-area-bottom, 0px));
    }

    /* What has nothing to show leaves no gap. */
    :host > ::ng-deep :empty:not(img, input) {
      display: none;
    }
  `,
})
export class PageColumnComponent {}

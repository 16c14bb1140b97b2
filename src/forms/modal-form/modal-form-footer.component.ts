import { Component, input } from '@angular/core';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** Holds the buttons under a form in a dialog. */
@Component({
  selector: 'qor-modal-form-footer',
  template: `<ng-content />`,
  styles: `
    :host {
      /* Clear of an iPhone's home bar. */
      --end: max(var(--qor-space-4), var(--ion-safe-area-bottom, 0px));

      display: grid;
      gap: var(--qor-space-2);
      padding-block: var(--qor-space-5) var(--end);
    }

    /* As wide as the dialog: forms with a layout of their own keep this distance to its edges. */
    :host(.in-reach) {
      position: sticky;
      bottom: calc(var(--dialog-end, 0px) * -1);
      z-index: 2;
      /* Large texts leave room for the form. */
      max-height: 50vh;
      /* On iPhones, rows that reach its edges would let it scroll sideways. */
      overflow: hidden auto;
      margin: auto calc(var(--qor-space-4) * -1) calc(var(--dialog-end, 0px) * -1);
      padding: var(--qor-space-2) var(--qor-space-4) var(--end);
      background: var(--ion-color-light);
      box-shadow: 0 calc(var(--qor-space-2) * -1) var(--qor-space-2) var(--ion-color-light);
    }

    :host(.browser) {
      position: sticky;
      bottom: 0;
      display: flex;
      justify-content: flex-end;
      padding: var(--qor-space-2) var(--qor-space-4);
      border-block-start: 1px solid var(--theme-line);
      background: var(--theme-card);
    }

    :host(.browser.single) ::ng-deep qor-button {
      width: 100%;
    }
  `,
  host: {
    '[class.browser]': 'isBrowser',
    '[class.in-reach]': 'isInReach()',
    '[class.single]': 'useSingleButtonLayout()',
  },
})
export class ModalFormFooterComponent {
  /** One button fills the whole width. */
  readonly useSingleButtonLayout = input(false);
  /** The buttons stay at the thumb, however long the form is. */
  readonly isInReach = input(false);

  protected readonly isBrowser = injectIsBrowser();
}

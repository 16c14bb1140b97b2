import { Component, input } from '@angular/core';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** Holds the buttons under a form in a dialog. */
@Component({
  selector: 'qor-modal-form-footer',
  template: `<ng-content />`,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
      padding-block: var(--qor-space-5) var(--qor-space-4);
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
  host: { '[class.browser]': 'isBrowser', '[class.single]': 'useSingleButtonLayout()' },
})
export class ModalFormFooterComponent {
  /** One button fills the whole width. */
  readonly useSingleButtonLayout = input(false);

  protected readonly isBrowser = injectIsBrowser();
}

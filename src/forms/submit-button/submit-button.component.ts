import { Component, input, output } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import type { ButtonSize } from '@kit/button/versatile-button.component';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';

/** Stands at the end of a form and submits it. */
@Component({
  selector: 'qor-submit-button',
  imports: [ButtonComponent],
  template: `
    <qor-button
      type="submit"
      [size]="buttonSize()"
      [isDisabled]="isDisabled()"
      [isLoading]="loading() === true"
      [fill]="showAsGhost() ? 'outline' : 'color'"
      [color]="useClubColors() ? 'club' : 'systemContrast'"
      (click)="buttonClick.emit()"
      >{{ label() }}</qor-button
    >
  `,
  styles: `
    :host {
      display: block;
    }

    @media (min-width: 576px) {
      qor-button {
        max-width: 320px;
      }

      :host(.block) qor-button {
        max-width: none;
      }

      /* In line with the controls beside their labels. */
      :host(.indented) {
        padding-inline-start: 25%;
      }
    }
  `,
  host: { '[class.indented]': '!alignToLeft()', '[class.block]': 'showAsBlock()' },
})
export class SubmitButtonComponent {
  readonly label = input<string | null>();
  readonly loading = input<boolean | null>();
  readonly buttonSize = input<ButtonSize>(injectIsTouch() ? 'normal' : 'large');
  readonly alignToLeft = input(false);
  readonly useClubColors = input(false);
  readonly isDisabled = input<boolean | null>(false);
  readonly showAsGhost = input(false);
  readonly showAsBlock = input(false);

  /** Inside a form, the button submits it as well. */
  readonly buttonClick = output();
}

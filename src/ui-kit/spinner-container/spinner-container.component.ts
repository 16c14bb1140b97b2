/*
 * Lays a centred spinner over projected content and fades that content to 30% opacity while
 * `isLoading` is true. `aria-busy` sits on the host and `aria-disabled` on the group around the
 * content. The `|| null` removes the latter when idle instead of writing false.
 */
import { Component, input } from '@angular/core';
import { SpinnerComponent } from '@kit/spinner/spinner.component';

/** Dims its content while something loads. The content stays, with everything in it. */
@Component({
  selector: 'qor-spinner-container',
  imports: [SpinnerComponent],
  template: `
    @if (isLoading()) {
      <qor-spinner [size]="size()" [variant]="variant()" />
    }
    <div role="group" [attr.aria-disabled]="isLoading() || null" [class.dimmed]="isLoading()"><ng-content /></div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    qor-spinner {
      position: absolute;
      inset: 50% auto auto 50%;
      z-index: 1;
      transform: translate(-50%, -50%);
    }

    div {
      transition: opacity 0.15s;
    }

    .dimmed {
      opacity: 0.3;
    }
  `,
  host: { '[attr.aria-busy]': 'isLoading()' },
})
export class SpinnerContainerComponent {
  /**
   * Passed on to the spinner unchanged, as is `size`; the defaults equal the spinner's own.
   */
  readonly variant = input('circle');
  readonly size = input('normal');
  readonly isLoading = input(false);
}

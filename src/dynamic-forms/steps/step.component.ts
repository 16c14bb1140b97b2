import { Component, input } from '@angular/core';

/** One of several steps: a point, filled as soon as it has been reached, and the line that leads to it. */
@Component({
  selector: 'qor-step',
  template: '',
  styles: `
    :host {
      flex: 1;
      height: 6px;
      border-radius: var(--qor-radius-full);
      background: var(--theme-line);
      transition: background-color 200ms;
    }

    :host(.reached) {
      background: var(--theme-color-secondary-fill);
    }

    @media (prefers-reduced-motion: reduce) {
      :host {
        transition: none;
      }
    }
  `,
  host: {
    role: 'listitem',
    '[class.reached]': 'haveBackground()',
    '[attr.aria-current]': 'isActive() ? "step" : null',
    '[attr.aria-label]': 'label()',
  },
})
export class StepComponent {
  readonly label = input<string | null>();
  readonly isActive = input(false);
  /** The user has come this far. */
  readonly haveBackground = input(false);
}

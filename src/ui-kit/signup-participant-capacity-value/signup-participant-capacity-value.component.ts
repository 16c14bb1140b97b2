import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';

export interface SignupParticipantCapacity {
  main?: number | null;
  alternate?: number | null;
}

/** The places of a signup, with those for substitutes after a plus sign. */
@Component({
  selector: 'qor-signup-participant-capacity-value',
  imports: [TranslocoPipe],
  template: `
    @if (value(); as value) {
      @if (value.main) {
        {{ value.main }}{{ value.alternate ? ' + ' + value.alternate : '' }}
      } @else {
        <span>{{ 'modules.signups/labels.capacity_unlimited.abbr' | transloco }}</span>
      }
    }
  `,
  styles: `
    span {
      color: var(--theme-color-medium-text);
      font-weight: 600;
    }
  `,
})
export class SignupParticipantCapacityValueComponent {
  readonly value = input<SignupParticipantCapacity | null>();
}

import { Component, input } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { BadgeComponent } from '@kit/badge/badge.component';

export interface SignupParticipantStates {
  unverified?: number | null;
  uncompleted?: number | null;
  completed?: number | null;
}

/** How many participants of a signup stand where. */
@Component({
  selector: 'qor-signup-participant-states-value',
  imports: [AtomDirective, BadgeComponent],
  template: `
    @if (value(); as value) {
      <qor-badge qorAtom="danger">{{ value.unverified ?? 0 }}</qor-badge>
      <qor-badge qorAtom="warning">{{ value.uncompleted ?? 0 }}</qor-badge>
      <qor-badge qorAtom="success">{{ value.completed ?? 0 }}</qor-badge>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--qor-space-1);
    }
  `,
})
export class SignupParticipantStatesValueComponent {
  readonly value = input<SignupParticipantStates | null>();
}

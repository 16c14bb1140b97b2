import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AtomDirective } from '@kit/atom/atom.directive';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { BadgeComponent } from './badge.component';

/** How much is unread. Those who can't see the badge hear what it counts. */
@Component({
  selector: 'qor-unread-badge',
  imports: [AtomDirective, BadgeComponent, MaxDigitsPipe, TranslocoPipe],
  template: `
    <qor-badge
      qorAtom="secondary"
      role="img"
      [attr.aria-label]="'modules.mailing/labels.unread_messages_count_variable.abbr' | transloco: { count: count() }"
      >{{ count() | maxDigits }}</qor-badge
    >
  `,
})
export class UnreadBadgeComponent {
  readonly count = input.required<number>();
}

import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { BadgeComponent } from '@kit/badge/badge.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import type { Team } from '../records/team';

/** A team's name, with the number of posts that the acting member hasn't read. */
@Component({
  selector: 'qor-simple-team-item-content',
  imports: [BadgeComponent, ItemTextComponent, MaxDigitsPipe, TranslocoPipe],
  template: `
    @if (team(); as team) {
      <qor-item-text>{{ team.name }}</qor-item-text>
      @if (unreadMessagesCount(); as count) {
        <qor-badge
          role="img"
          size="small"
          [attr.aria-label]="('modules.teams/labels.teams_with_unread_posts.val' | transloco) + ': ' + count"
          [qorAtom]="team.is_on_team ? 'secondary' : 'medium'"
          >{{ count | maxDigits }}</qor-badge
        >
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      width: 100%;
    }

    qor-item-text {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class SimpleTeamItemContentComponent {
  readonly team = input<Team | null>();
  readonly unreadMessagesCount = input<number | null>();
}

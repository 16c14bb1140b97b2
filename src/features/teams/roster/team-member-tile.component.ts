import { Component, input } from '@angular/core';
import type { TeamMemberImagePriority } from '@features/members/avatars/choose-team-member-image';
import { TeamMemberAvatarComponent } from '@features/members/avatars/team-member-avatar.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { WhenSeenDirective } from '@kit/when-seen/when-seen.directive';
import type { TeamMember } from '../records/team-member';
import { TeamMemberLinePipe } from './team-member-line.pipe';

/** One of a team, with a large picture. */
@Component({
  selector: 'qor-team-member-tile',
  imports: [ItemTextComponent, TeamMemberAvatarComponent, TeamMemberLinePipe, WhenSeenDirective],
  template: `
    <button class="card" type="button">
      <div class="avatar">
        <qor-team-member-avatar
          *qorWhenSeen
          size="extraLarge"
          [imagePriority]="imagePriority()"
          [teamMember]="teamMember()"
          [useFallbackOpacity]="false"
        />
      </div>
      <qor-item-text class="name">{{ teamMember().member?.full_name }}</qor-item-text>
      <qor-item-text size="subtitle">{{ teamMember() | teamMemberLine: showTrainerRoleName() }}</qor-item-text>
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }

    button {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: var(--qor-space-1);
      padding: var(--qor-space-4) var(--qor-space-2);
      border: 0;
      color: inherit;
      font: inherit;
      text-align: center;
      cursor: pointer;
    }

    .avatar {
      width: 84px;
      height: 84px;
      margin-bottom: var(--qor-space-2);
      border-radius: 50%;
      background: var(--theme-soft);
    }

    .name {
      font-size: var(--qor-text-m);
      font-weight: 650;
    }
  `,
})
export class TeamMemberTileComponent {
  readonly teamMember = input.required<TeamMember>();
  readonly showTrainerRoleName = input(false);
  readonly imagePriority = input<TeamMemberImagePriority>('onlyPlayer');
}

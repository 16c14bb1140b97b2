import { Component, input, output } from '@angular/core';
import type { TeamMemberImagePriority } from '@features/members/avatars/choose-team-member-image';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import type { TeamMember } from '../records/team-member';
import { TeamMemberTileComponent } from './team-member-tile.component';

/** Some people of a team, two cards in a line. */
@Component({
  selector: 'qor-team-member-tiles',
  imports: [ListHeadingComponent, TeamMemberTileComponent],
  template: `
    @if (teamMembers().length) {
      <qor-list-heading>{{ heading() }}</qor-list-heading>
      <div>
        @for (teamMember of teamMembers(); track teamMember.id) {
          <qor-team-member-tile
            [imagePriority]="imagePriority()"
            [showTrainerRoleName]="showTrainerRoleName()"
            [teamMember]="teamMember"
            (click)="teamMemberClick.emit({ teamMember })"
          />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding-inline: var(--qor-space-4);
    }

    div {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--qor-space-4);
      padding-top: var(--qor-space-2);
    }
  `,
})
export class TeamMemberTilesComponent {
  readonly teamMembers = input<readonly TeamMember[]>([]);
  readonly heading = input<string | null>();
  readonly showTrainerRoleName = input(false);
  readonly imagePriority = input<TeamMemberImagePriority>('onlyPlayer');

  readonly teamMemberClick = output<{ teamMember: TeamMember }>();
}

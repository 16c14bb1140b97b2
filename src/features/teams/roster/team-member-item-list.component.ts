import { Component, input, output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import type { TeamMemberImagePriority } from '@features/members/avatars/choose-team-member-image';
import { TeamMemberAvatarComponent } from '@features/members/avatars/team-member-avatar.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { WhenSeenDirective } from '@kit/when-seen/when-seen.directive';
import type { TeamMember } from '../records/team-member';
import { TeamMemberLinePipe } from './team-member-line.pipe';

/** Some people of a team, one a row. */
@Component({
  selector: 'qor-team-member-item-list',
  imports: [
    IonItem,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    TeamMemberAvatarComponent,
    TeamMemberLinePipe,
    WhenSeenDirective,
  ],
  template: `
    @if (teamMembers().length) {
      <qor-item-list [heading]="heading()">
        @for (teamMember of teamMembers(); track teamMember.id) {
          <ion-item [button]="true" [detail]="false" (click)="teamMemberClick.emit({ teamMember })">
            <div slot="start" class="avatar">
              <qor-team-member-avatar
                *qorWhenSeen
                size="small"
                [imagePriority]="imagePriority()"
                [teamMember]="teamMember"
                [useFallbackOpacity]="false"
              />
            </div>
            <div>
              <qor-item-text>{{ teamMember.member?.full_name }}</qor-item-text>
              @if (teamMember | teamMemberLine: showTrainerRoleName(); as line) {
                <qor-item-text size="subtitle">{{ line }}</qor-item-text>
              }
            </div>
            <qor-item-detail-icon slot="end" />
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .avatar {
      width: 28px;
      height: 28px;
      margin-inline-end: var(--qor-space-3);
      border-radius: 50%;
      background: var(--theme-soft);
    }
  `,
})
export class TeamMemberItemListComponent {
  readonly teamMembers = input<readonly TeamMember[]>([]);
  readonly heading = input<string | null>();
  readonly showTrainerRoleName = input(false);
  readonly imagePriority = input<TeamMemberImagePriority>('onlyPlayer');

  readonly teamMemberClick = output<{ teamMember: TeamMember }>();
}

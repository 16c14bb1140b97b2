import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { sortBy } from '@core/lib/sort-by';
import { BadgeComponent } from '@kit/badge/badge.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import { AuthService } from '@session/auth.service';
import { MemberAvatarComponent } from '../avatars/member-avatar.component';
import type { Member } from '../records/member';

/** The user's members whose data the club wants to have checked; a tap lets one act. */
@Component({
  selector: 'qor-members-action-required-list',
  imports: [
    BadgeComponent,
    IonItem,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    MemberAvatarComponent,
    TranslocoPipe,
  ],
  template: `
    @if (members().length) {
      <qor-item-list [inlineLines]="true">
        <p>{{ 'modules.members/actions.required_actions.title' | transloco }}</p>
        @for (member of members(); track member.id) {
          <ion-item [button]="true" [detail]="false" (click)="handleMemberSelect(member)">
            <qor-member-avatar slot="start" [member]="member" />
            <qor-item-text>{{ member.full_name }}</qor-item-text>
            <qor-badge qorAtom="danger" slot="end">{{
              'modules.members.pages/guard_personal_data_check.val' | transloco
            }}</qor-badge>
            <qor-item-detail-icon slot="end" />
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    p {
      margin: var(--qor-space-4);
      font-weight: 600;
    }

    qor-member-avatar {
      margin-inline-end: var(--qor-space-3);
    }
  `,
})
export class MembersActionRequiredListComponent {
  private readonly auth = inject(AuthService);
  private readonly run = oneAtATime();
  private readonly session = toSignal(this.auth.currentSession$);

  protected readonly members = computed(() => {
    const session = this.session();
    if (!session?.canSwitchMember) return [];
    const held = (session.members ?? []).filter(({ personal_data_check }) => personal_data_check?.is_required);
    return sortBy(held).asc(({ full_name }) => full_name);
  });

  /** The app starts again as the member. */
  protected handleMemberSelect({ id }: Member): void {
    this.run(() => this.auth.selectMember(id));
  }
}

import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import type { MemberRepresentative } from '../records/member-representative';
import { MemberInvitationStatusComponent } from './member-invitation-status.component';

interface RepresentativeStatus {
  icon: IconName;
  atomType: AtomType;
  /** A translation key; the details of the invitation when absent. */
  tooltip?: string;
}

const INVITED: RepresentativeStatus = { icon: 'representative-with-invitation', atomType: 'warning' };
const WITH_USER: RepresentativeStatus = {
  icon: 'representative-with-user-id',
  atomType: 'success',
  tooltip: 'modules.members/representatives.labels.representative_with_user.val',
};
const WITHOUT_USER: RepresentativeStatus = {
  icon: 'representative-with-no-user-id',
  atomType: 'danger',
  tooltip: 'modules.members/representatives.labels.representative_without_user.val',
};

/** Whether a representative can sign in, or has at least been invited. */
@Component({
  selector: 'qor-member-representative-status-icon',
  imports: [AtomDirective, IconComponent, MemberInvitationStatusComponent, TooltipDirective, TranslocoPipe],
  template: `
    @if (status(); as status) {
      @let text = status.tooltip ? (status.tooltip | transloco) : null;
      <qor-icon
        role="img"
        [attr.aria-label]="text ?? ('modules.members/invitations.labels.invitation_sent.val' | transloco)"
        [icon]="status.icon"
        [qorAtom]="status.atomType"
        [qorTooltip]="text ?? invitation"
        [width]="iconWidth()"
      />
    }
    <ng-template #invitation>
      <qor-member-invitation-status [memberInvitation]="statusData()?.active_member_invitation" />
    </ng-template>
  `,
  styles: `
    :host {
      display: inline-block;
    }
  `,
})
export class MemberRepresentativeStatusIconComponent {
  readonly statusData = input<MemberRepresentative | null>();
  readonly iconWidth = input('16px');

  protected readonly status = computed(() => {
    const representative = this.statusData();
    if (!representative) return null;
    if (representative.user_id) return WITH_USER;
    const { active_member_invitation: invitation } = representative;
    return invitation && !invitation.is_expired ? INVITED : WITHOUT_USER;
  });
}

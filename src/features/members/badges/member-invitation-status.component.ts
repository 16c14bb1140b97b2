import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import type { MemberInvitation } from '../records/member-invitation';

/** When and to whom an invitation was sent, and how long it holds. */
@Component({
  selector: 'qor-member-invitation-status',
  imports: [FancyDatePipe, TranslocoPipe],
  template: `
    @if (memberInvitation(); as invitation) {
      <ul>
        <li>
          {{ 'modules.members/invitations.labels.invitation_created_date.val' | transloco }}:
          <strong>{{ invitation.created_at | fancyDate: 'fancyDateTime' }}</strong>
        </li>
        <li>
          {{ 'modules.members/invitations.labels.invitation_sent_to.val' | transloco }}:
          <strong>{{ invitation.email }}</strong>
        </li>
        <li>
          {{ 'modules.members/labels.expiration_date.val' | transloco }}:
          <strong [class.expired]="invitation.is_expired">{{
            invitation.expires_at | fancyDate: 'fancyDateTime'
          }}</strong>
        </li>
      </ul>
    }
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
      overflow-wrap: anywhere;
    }

    .expired {
      color: var(--theme-color-danger-text);
    }
  `,
})
export class MemberInvitationStatusComponent {
  readonly memberInvitation = input<MemberInvitation | null>();
}

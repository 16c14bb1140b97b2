import { Component } from '@angular/core';
import { BirthInfoValueComponent } from '@features/members/badges/birth-info-value.component';
import { DataCheckValueComponent } from '@features/members/badges/data-check-value.component';
import { DeletedMemberPillComponent } from '@features/members/badges/deleted-member-pill.component';
import { HealthCheckupStateValueComponent } from '@features/members/badges/health-checkup-state-value.component';
import { MemberInvitationStatusComponent } from '@features/members/badges/member-invitation-status.component';
import { MemberRepresentativeStatusIconComponent } from '@features/members/badges/member-representative-status-icon.component';
import { Member } from '@features/members/records/member';
import { MemberInvitation } from '@features/members/records/member-invitation';
import { MemberRepresentative } from '@features/members/records/member-representative';
import { PersonalDataCheck } from '@features/members/records/personal-data-check';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000);
const invitation = (expires_at: Date) => ({ created_at: inDays(-3), email: 'joan@example.org', expires_at });

@Component({
  selector: 'qor-gallery-member-states',
  imports: [
    BirthInfoValueComponent,
    DataCheckValueComponent,
    DeletedMemberPillComponent,
    GalleryExampleComponent,
    HealthCheckupStateValueComponent,
    MemberInvitationStatusComponent,
    MemberRepresentativeStatusIconComponent,
  ],
  template: `
    <qor-gallery-example heading="Somebody who has left">
      Turner Bob <qor-deleted-member-pill [member]="formerMember" />
    </qor-gallery-example>
    <qor-gallery-example heading="Medical check-ups">
      @for (checkup of checkups; track $index) {
        <p><qor-health-checkup-state-value [value]="checkup" /></p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Checks of the personal data">
      @for (check of checks; track $index) {
        <p><qor-data-check-value [value]="check" /></p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Birth dates and ages">
      @for (birth of births; track $index) {
        <p><qor-birth-info-value [value]="birth" /></p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Representatives: with an account, invited, with neither">
      @for (representative of representatives; track $index) {
        <qor-member-representative-status-icon iconWidth="24px" [statusData]="representative" />
      }
    </qor-gallery-example>
    <qor-gallery-example heading="An invitation, and one that has expired">
      @for (item of invitations; track $index) {
        <qor-member-invitation-status [memberInvitation]="item" />
      }
    </qor-gallery-example>
  `,
  styles: `
    p {
      margin: 0 0 var(--qor-space-2);
    }

    qor-member-invitation-status {
      display: block;
      margin-block-end: var(--qor-space-3);
    }
  `,
})
export class MemberStatesPage {
  protected readonly formerMember = new Member({ id: 81, deleted_at: inDays(-9) });

  protected readonly checkups = [
    { is_watched: false },
    { is_pending: true },
    {},
    { valid_to: inDays(-1) },
    { valid_to: inDays(10), is_expiring_soon: true },
    { valid_to: inDays(60) },
  ].map((data) => ({ is_watched: true, is_expiring_soon: false, ...data }));

  protected readonly checks = [
    { next_check_manual: true },
    { next_check_manual: true, valid_until: inDays(9) },
    { valid_until: inDays(-9) },
    { valid_until: inDays(90) },
    {},
  ].map((data) => new PersonalDataCheck(data));

  protected readonly births = [
    { birthdate: new Date(2014, 4, 9), age: 12 },
    { birthdate: inDays(-90), age: 0 },
    { age: 41 },
  ];

  protected readonly invitations = [9, -1].map((days) => new MemberInvitation(invitation(inDays(days))));

  protected readonly representatives = [
    { user_id: 7 },
    { active_member_invitation: invitation(inDays(9)) },
    { active_member_invitation: invitation(inDays(-1)) },
  ].map((data) => new MemberRepresentative(data));
}

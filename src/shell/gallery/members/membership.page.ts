import { Component, inject } from '@angular/core';
import { MembersActionRequiredListComponent } from '@features/members/action-required/members-action-required-list.component';
import { MembershipInfoCardDialogService } from '@features/members/membership-card/membership-info-card-dialog.service';
import { ReferralDialogModule } from '@features/members/referral/referral-dialog.module';
import { ReferralDialogService } from '@features/members/referral/referral-dialog.service';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-membership',
  imports: [ButtonComponent, GalleryExampleComponent, MembersActionRequiredListComponent, ReferralDialogModule],
  template: `
    <qor-gallery-example heading="Proof of membership">
      <qor-button fill="outline" (click)="cards.openMembershipInfoDialog(71).subscribe()">Emily's card</qor-button>
      <qor-button fill="outline" (click)="cards.openMembershipInfoDialog(81).subscribe()">Bob's card</qor-button>
    </qor-gallery-example>
    <qor-gallery-example heading="Inviting others to the club">
      <qor-button fill="outline" (click)="referrals.openMemberReferralModal().subscribe()">Invite</qor-button>
    </qor-gallery-example>
    <qor-gallery-example heading="Members who are to check their data">
      <qor-members-action-required-list />
    </qor-gallery-example>
  `,
})
export class MembershipPage {
  protected readonly cards = inject(MembershipInfoCardDialogService);
  protected readonly referrals = inject(ReferralDialogService);
}

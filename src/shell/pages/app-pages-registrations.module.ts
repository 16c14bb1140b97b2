import { NgModule } from '@angular/core';
import { AdministrationPagesRegistrationModule } from './administration-pages-registration.module';
import { ClubManagerPagesRegistrationModule } from './club-manager-pages-registration.module';
import { DocumentsPagesRegistrationModule } from './documents-pages-registration.module';
import { DraftsPagesRegistrationModule } from './drafts-pages-registration.module';
import { EventsPagesRegistrationModule } from './events-pages-registration.module';
import { GuardPagesRegistrationModule } from './guard-pages-registration.module';
import { InClubDashboardPagesRegistrationModule } from './in-club-dashboard-pages-registration.module';
import { InClubErrorPagesRegistrationModule } from './in-club-error-pages-registration.module';
import { InboxPagesRegistrationModule } from './inbox-pages-registration.module';
import { InvitationPagesRegistrationModule } from './invitation-pages-registration.module';
import { MailingPagesRegistrationModule } from './mailing-pages-registration.module';
import { MemberAccountsPagesRegistrationModule } from './member-accounts-pages-registration.module';
import { MemberProfilePagesRegistrationModule } from './member-profile-pages-registration.module';
import { NotificationsPagesRegistrationModule } from './notifications-pages-registration.module';
import { PaymentsPagesRegistrationModule } from './payments-pages-registration.module';
import { PreferencesPagesRegistrationModule } from './preferences-pages-registration.module';
import { ProfileSettingsPagesRegistrationModule } from './profile-settings-pages-registration.module';
import { PublicPagesRegistrationModule } from './public-pages-registration.module';
import { SecretariatRequestsPagesRegistrationModule } from './secretariat-requests-pages-registration.module';
import { TeamsPagesRegistrationModule } from './teams-pages-registration.module';

/** Fills the page registry. An address that fits several pages belongs to the first one registered. */
@NgModule({
  imports: [
    PublicPagesRegistrationModule,
    ClubManagerPagesRegistrationModule,
    PreferencesPagesRegistrationModule,
    InClubDashboardPagesRegistrationModule,
    GuardPagesRegistrationModule,
    ProfileSettingsPagesRegistrationModule,
    MemberProfilePagesRegistrationModule,
    InClubErrorPagesRegistrationModule,
    SecretariatRequestsPagesRegistrationModule,
    DocumentsPagesRegistrationModule,
    PaymentsPagesRegistrationModule,
    NotificationsPagesRegistrationModule,
    MailingPagesRegistrationModule,
    EventsPagesRegistrationModule,
    TeamsPagesRegistrationModule,
    DraftsPagesRegistrationModule,
    MemberAccountsPagesRegistrationModule,
    InboxPagesRegistrationModule,
    InvitationPagesRegistrationModule,
    AdministrationPagesRegistrationModule,
  ],
})
export class AppPagesRegistrationsModule {}

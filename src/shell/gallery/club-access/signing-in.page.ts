import { Component, computed } from '@angular/core';
import { InvitationPinFormComponent } from '@features/club-access/invitation/forms/invitation-pin-form.component';
import { LoginToClubFormComponent } from '@features/club-access/signing-in/login-to-club-form.component';
import { UsedClub } from '@session/records/used-club';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { clubsOfTheDemo } from './clubs-of-the-demo';

@Component({
  selector: 'qor-gallery-signing-in',
  imports: [GalleryExampleComponent, InvitationPinFormComponent, LoginToClubFormComponent],
  template: `
    @if (club(); as usedClub) {
      <qor-gallery-example heading="With an e-mail address">
        <qor-login-to-club-form
          [lostPasswordFormOpener]="doNothing"
          [registrationFormOpener]="doNothing"
          [usedClub]="usedClub"
        />
      </qor-gallery-example>
    }
    <qor-gallery-example heading="With an invitation">
      <qor-invitation-pin-form />
    </qor-gallery-example>
  `,
})
export class SigningInPage {
  private readonly clubs = clubsOfTheDemo();
  protected readonly doNothing = () => undefined;

  protected readonly club = computed(() => {
    const [club] = this.clubs();
    return club && new UsedClub({ club, apiEnvironment: { clubId: club.id, clubUUID: club.uuid } });
  });
}

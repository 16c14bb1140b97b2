import { Component } from '@angular/core';
import { MemberContactsListComponent } from '@features/members/drawer/member-contacts-list.component';
import { MemberRepresentativesListComponent } from '@features/members/drawer/member-representatives-list.component';
import { ActiveMemberProfileHeroComponent } from '@features/members/hero/active-member-profile-hero.component';
import { ActiveMemberProfileItemComponent } from '@features/members/hero/active-member-profile-item.component';
import { MemberProfileHeroComponent } from '@features/members/hero/member-profile-hero.component';
import { MemberProfileItemComponent } from '@features/members/hero/member-profile-item.component';
import { Member } from '@features/members/records/member';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const EMILY = { id: 71, first_name: 'Emily', last_name: 'Novak', image_id: 1071 };
const LONG_NAME = { first_name: 'Wilhelmina Anastasia Bernadette', last_name: 'Featherstonehaugh-Cholmondeley' };

@Component({
  selector: 'qor-gallery-member-heads',
  imports: [
    ActiveMemberProfileHeroComponent,
    ActiveMemberProfileItemComponent,
    GalleryExampleComponent,
    MemberContactsListComponent,
    MemberProfileHeroComponent,
    MemberProfileItemComponent,
    MemberRepresentativesListComponent,
  ],
  template: `
    <qor-gallery-example heading="The acting member, with the club; a tap on either opens more">
      <qor-active-member-profile-hero [openModalsOnClick]="true" [useClubImage]="true" />
    </qor-gallery-example>
    @for (example of heroes; track example.heading) {
      <qor-gallery-example [heading]="example.heading">
        <qor-member-profile-hero [member]="example.member" />
      </qor-gallery-example>
    }
    <qor-gallery-example heading="In a row: the acting member, a bio, a long name, nothing but a name">
      <qor-active-member-profile-item [showArrow]="true" />
      @for (member of rows; track $index) {
        <qor-member-profile-item [member]="member" />
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Contacts and representatives">
      <qor-member-contacts-list [member]="contacts" [showBirthDate]="true" />
      <qor-member-representatives-list [member]="contacts" />
    </qor-gallery-example>
  `,
  styles: `
    qor-member-representatives-list {
      display: block;
      margin-block-start: var(--qor-space-5);
    }
  `,
})
export class MemberHeadsPage {
  protected readonly heroes = [
    { heading: 'With a birth date and an age', member: new Member({ ...EMILY, birthdate: '2014-05-09', age: 12 }) },
    { heading: 'Not yet one year old, without a picture', member: new Member({ first_name: 'Mia', age: 0 }) },
    {
      heading: 'A long name, and nothing but an e-mail address',
      member: new Member({ ...LONG_NAME, contact_email: 'wilhelmina@example.org' }),
    },
  ];

  protected readonly rows = [
    new Member({ ...EMILY, profile_bio: 'Goalkeeper. I also bring the oranges on match days.' }),
    new Member({ ...LONG_NAME, birthdate: '1990-02-03' }),
    new Member({ first_name: 'Mia' }),
  ];

  protected readonly contacts = new Member({
    ...EMILY,
    birthdate: '2014-05-09',
    phone_number: '(+44)7700900123',
    contact_email: 'emily.novak@example.org',
    address: { street: '7 Ferry Lane', city: 'Riverside', postal_code: 'RV1 2AB', country_id: 'gb' },
    instagram_profile: 'https://instagram.example.org/emily',
    representatives: [
      { id: 1, full_name: 'Novak Ann', phone_number: '(+44)1632960700', contact_email: 'ann@example.org' },
      { id: 2, full_name: 'Novak Karel' },
    ],
  });
}

import { Component, computed } from '@angular/core';
import { UsersInClubItemComponent } from '@features/club-access/my-clubs/users-in-club-item.component';
import { ClubHeroComponent } from '@features/clubs/club-hero/club-hero.component';
import { ClubRowComponent } from '@features/clubs/club-row/club-row.component';
import { LegacyStoredClub } from '@session/records/legacy-stored-club';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { clubsOfTheDemo } from './clubs-of-the-demo';

const LOGINS = [
  { id: 1, email: 'max@example.org' },
  { id: 2, email: 'emily.hartley-featherstonehaugh@a-rather-long-address.example.org' },
  { id: 3, email: 'eve@example.org' },
];

@Component({
  selector: 'qor-gallery-clubs',
  imports: [ClubHeroComponent, ClubRowComponent, GalleryExampleComponent, UsersInClubItemComponent],
  template: `
    @for (example of paired(); track $index) {
      <qor-gallery-example [heading]="example.heading">
        <qor-users-in-club-item [storedClub]="example.club" />
      </qor-gallery-example>
    }
    <qor-gallery-example heading="To choose from">
      @for (club of clubs(); track club.id) {
        <qor-club-row [club]="club" />
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Above a page about one club">
      <qor-club-hero helpText="Come and play with us." [club]="clubs()[0]" />
    </qor-gallery-example>
  `,
})
export class ClubsPage {
  protected readonly clubs = clubsOfTheDemo();

  protected readonly paired = computed(() =>
    this.clubs().flatMap((club) =>
      [0, 1, LOGINS.length].map((count) => ({
        heading: `${club.name}, logins: ${count}`,
        club: new LegacyStoredClub({
          club,
          apiEnvironment: { clubId: club.id, clubUUID: club.uuid },
          users: Object.fromEntries(LOGINS.slice(0, count).map((user) => [user.id, user])),
        }),
      })),
    ),
  );
}

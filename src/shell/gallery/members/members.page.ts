import { Component } from '@angular/core';
import { BoardAuthor, BoardAuthorType } from '@core/values/board-author';
import { ActiveMemberAsAuthorItemComponent } from '@features/members/author/active-member-as-author-item.component';
import { MemberAuthorItemShellComponent } from '@features/members/author/member-author-item-shell.component';
import { MemberAuthorAvatarComponent } from '@features/members/avatars/member-author-avatar.component';
import { MemberAvatarComponent } from '@features/members/avatars/member-avatar.component';
import { TeamMemberAvatarComponent } from '@features/members/avatars/team-member-avatar.component';
import { Member } from '@features/members/records/member';
import { TeamMember } from '@features/teams/records/team-member';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const LONG_NAME = 'Featherstonehaugh-Cholmondeley Wilhelmina Anastasia Bernadette';
const RIGHT_TO_LEFT_NAME = 'أبو الخير عبد الرحمن';

const author = (heading: string, data: object, inputs: object = {}) => ({
  heading,
  author: new BoardAuthor({
    type: BoardAuthorType.member,
    name: 'Turner Bob',
    member_name: 'Turner Bob',
    member_id: 81,
    member_image_id: 1081,
    member_birth_info: { age: 30 },
    ...data,
  }),
  hasPadding: true,
  showAge: false,
  isMemberDrawerDisabled: false,
  ...inputs,
});

@Component({
  selector: 'qor-gallery-members',
  imports: [
    ActiveMemberAsAuthorItemComponent,
    GalleryExampleComponent,
    MemberAuthorAvatarComponent,
    MemberAuthorItemShellComponent,
    MemberAvatarComponent,
    TeamMemberAvatarComponent,
  ],
  template: `
    <qor-gallery-example heading="With a picture, without one, nobody; a tap opens the member's sheet">
      <div class="row">
        @for (size of sizes; track size) {
          <qor-member-avatar [member]="emily" [size]="size" [useMemberDrawer]="true" />
        }
      </div>
      <div class="row">
        @for (size of sizes; track size) {
          <qor-member-avatar [member]="faceless" [size]="size" />
        }
      </div>
      <div class="row">
        @for (size of sizes; track size) {
          <qor-member-avatar [member]="null" [size]="size" />
        }
      </div>
    </qor-gallery-example>
    <qor-gallery-example heading="In a team: with the team's picture, with that of the profile, without one">
      <div class="row">
        @for (teamMember of teamMembers; track $index) {
          <qor-team-member-avatar size="large" [teamMember]="teamMember" />
        }
      </div>
    </qor-gallery-example>
    @for (example of authors; track example.heading) {
      <qor-gallery-example [heading]="example.heading">
        <qor-member-author-item
          [author]="example.author"
          [hasPadding]="example.hasPadding"
          [isMemberDrawerDisabled]="example.isMemberDrawerDisabled"
          [showAge]="example.showAge"
        />
      </qor-gallery-example>
    }
    <qor-gallery-example heading="From right to left">
      <div dir="rtl">
        <qor-member-author-item [author]="rightToLeft" [showAge]="true" />
      </div>
    </qor-gallery-example>
    <qor-gallery-example heading="Whoever is signed in">
      <qor-active-member-as-author-item />
    </qor-gallery-example>
    <qor-gallery-example heading="Authors by their pictures alone">
      <div class="row">
        @for (example of authors; track example.heading) {
          <qor-member-author-avatar [author]="example.author" />
        }
      </div>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--qor-space-4);
      margin-block-end: var(--qor-space-3);
    }
  `,
})
export class MembersPage {
  protected readonly sizes = ['small', 'medium', 'large', 'extraLarge'] as const;
  protected readonly emily = new Member({ id: 71, first_name: 'Emily', last_name: 'Novak', image_id: 1071 });
  protected readonly faceless = new Member({ id: 72, first_name: 'Oliver', last_name: 'Novak' });

  protected readonly teamMembers = [
    { player_image_id: 1081, member: { first_name: 'Bob', last_name: 'Turner', image_id: 1101 } },
    { member: { first_name: 'Bob', last_name: 'Turner', image_id: 1081 } },
    { member: { first_name: 'Bob', last_name: 'Turner' } },
  ].map((data) => new TeamMember(data));

  protected readonly authors = [
    author('A member, with the age', {}, { showAge: true }),
    author('Without a picture', { member_image_id: null }),
    author('Without a member, so without a sheet', { member_id: null, member_image_id: null }),
    author('A representative', { type: BoardAuthorType.representative, name: 'Novak Ann', member_name: 'Novak Emily' }),
    author('Team staff', { type: BoardAuthorType.organizer }),
    author('An administrator, where no sheet opens', { type: BoardAuthorType.admin }, { isMemberDrawerDisabled: true }),
    author('A name of 60 characters', { name: LONG_NAME, type: BoardAuthorType.manager }),
    author(
      'A representative with long names, without padding',
      {
        type: BoardAuthorType.representative,
        name: LONG_NAME,
        member_name: LONG_NAME,
      },
      { hasPadding: false, showAge: true },
    ),
  ];

  protected readonly rightToLeft = author('', {
    type: BoardAuthorType.representative,
    name: RIGHT_TO_LEFT_NAME,
    member_name: RIGHT_TO_LEFT_NAME,
  }).author;
}

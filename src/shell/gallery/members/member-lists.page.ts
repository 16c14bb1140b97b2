import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { of } from 'rxjs';
import { MemberChooserComponent } from '@features/administration/members/choosing/member-chooser.component';
import { MemberControlComponent } from '@features/members/choosing/member-control.component';
import { MemberIdControlComponent } from '@features/members/choosing/member-id-control.component';
import { MemberRepresentativeIdControlComponent } from '@features/members/choosing/member-representative-id-control.component';
import { BirthdayMembersListComponent } from '@features/members/list/birthday-members-list.component';
import { MembersListShellComponent } from '@features/members/list/members-list-shell.component';
import { Member } from '@features/members/records/member';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const NAMES = ['Emily Novak', 'Bob Turner', 'Max Hartley', 'Wilhelmina Featherstonehaugh-Cholmondeley', 'Mia Lee'];

@Component({
  selector: 'qor-gallery-member-lists',
  imports: [
    BirthdayMembersListComponent,
    GalleryExampleComponent,
    MemberChooserComponent,
    MemberControlComponent,
    MemberIdControlComponent,
    MemberRepresentativeIdControlComponent,
    MembersListShellComponent,
    ReactiveFormsModule,
  ],
  template: `
    <qor-gallery-example heading="Choosing a member, several members, a representative">
      <qor-member-control label="Member" [defaultItems]="members[0]" [formControl]="member" />
      <qor-member-id-control label="Members" [formControl]="memberIds" mode="multiple" />
      <qor-member-representative-id-control label="Representative" [formControl]="representativeId" />
    </qor-gallery-example>
    <qor-gallery-example heading="Members to add to something">
      <qor-member-chooser placeholder="Find a member" />
    </qor-gallery-example>
    <qor-gallery-example heading="Birthdays of a team">
      <qor-birthday-members-list [teamId]="5" />
    </qor-gallery-example>
    <qor-gallery-example heading="A short list with the rest on demand">
      <qor-members-list header="Goalkeepers" [dataLoader]="dataLoader" [memberExtractorFn]="memberOf" />
    </qor-gallery-example>
  `,
})
export class MemberListsPage {
  protected readonly members = NAMES.map((name, index) => {
    const [first_name, last_name] = name.split(' ');
    return new Member({ id: [71, 81, 101, 72, 73][index], first_name, last_name });
  });

  protected readonly member = new FormControl<Member | null>(null);
  protected readonly memberIds = new FormControl<number[]>([]);
  protected readonly representativeId = new FormControl<number | null>(null);
  protected readonly dataLoader = () => of(this.members);
  protected readonly memberOf = (member: Member): Member => member;
}

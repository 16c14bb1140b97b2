import { Component } from '@angular/core';
import { MemberAvatarComponent } from '@features/members/avatars/member-avatar.component';
import { Member } from '@features/members/records/member';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-member-sheet',
  imports: [GalleryExampleComponent, MemberAvatarComponent],
  template: `
    <qor-gallery-example heading="A tap opens the member's sheet">
      @for (member of members; track member.id) {
        <qor-member-avatar size="large" [member]="member" [useMemberDrawer]="true" />
      }
    </qor-gallery-example>
  `,
  styles: `
    qor-member-avatar {
      margin-inline-end: var(--qor-space-4);
    }
  `,
})
export class MemberSheetPage {
  protected readonly members = [
    { id: 71, first_name: 'Emily', last_name: 'Novak' },
    { id: 81, first_name: 'Bob', last_name: 'Turner' },
    { id: 101, first_name: 'Max', last_name: 'Hartley' },
  ].map((data) => new Member({ ...data, image_id: 1000 + data.id }));
}

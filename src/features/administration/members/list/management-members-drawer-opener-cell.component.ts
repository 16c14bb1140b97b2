import { Component, computed, input } from '@angular/core';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { MemberAvatarComponent } from '@features/members/avatars/member-avatar.component';
import { Member } from '@features/members/records/member';
import { rowText } from '../../row-text';
import type { ManagementMembersExtraData } from './management-members-extra-data';

/** A member as far as the picture needs one: a row knows only the whole name, which begins with the last one. */
export function memberDrawerOpenerCellTypeToMember(value: {
  memberId: number;
  fullName: string;
  image_id?: number | null;
}): Member {
  const words = value.fullName.split(' ');
  return new Member({ id: value.memberId, last_name: words[0], first_name: words.at(-1), image_id: value.image_id });
}

/** A member's picture, which opens their sheet. */
@Component({
  selector: 'qor-management-members-drawer-opener-cell',
  imports: [MemberAvatarComponent],
  template: `<qor-member-avatar size="small" [member]="member()" [useMemberDrawer]="true" />`,
})
export class ManagementMembersDrawerOpenerCellComponent {
  readonly row = input.required<DynamicDataViewDataItem<ManagementMembersExtraData>>();

  protected readonly member = computed(() => {
    const { id: memberId, extra_data } = this.row();
    return memberDrawerOpenerCellTypeToMember({
      memberId,
      fullName: rowText(this.row(), 'full_name'),
      image_id: extra_data?.image_id,
    });
  });
}

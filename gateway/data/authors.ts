import { ageOn } from '../core/dates.ts';
import type { Context } from '../core/context.ts';
import type { Member } from './members.ts';

export const MEMBER = 1;
export const REPRESENTATIVE = 2;
export const STAFF = 4;
export const MANAGEMENT = 8;

/** How somebody appears above their words: parents write for their children, staff for the team or the club. */
export interface Author {
  type: number;
  /** Of a representative; a first name alone takes the member's last name. */
  name?: string;
}

export function authorField(member: Member | undefined, { type, name }: Author = { type: MEMBER }) {
  const member_name = member && `${member.last_name} ${member.first_name}`;
  const ownName = name?.includes(' ') ? name : name && `${name} ${member?.last_name}`;
  return {
    type,
    name: ownName ?? member_name,
    member_name,
    member_id: member?.id ?? null,
    member_image_id: member?.image_id ?? null,
    member_birth_info: member && { age: ageOn(member.birthdate) },
  };
}

/** The one who asks, as the author of something new. */
export function currentAuthor({ user, member }: Context, { isStaff = false } = {}) {
  if (user.is_representative) {
    return authorField(member, { type: REPRESENTATIVE, name: `${user.first_name} ${user.last_name}` });
  }
  if (user.is_admin) return authorField(member, { type: MANAGEMENT });
  return authorField(member, { type: isStaff ? STAFF : MEMBER });
}

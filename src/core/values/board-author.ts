import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { BirthInfo } from './birth-info';

/** One of them each; not flags to be combined. */
export enum BoardAuthorType {
  member = 1,
  representative = 2,
  organizer = 4,
  manager = 8,
  admin = 16,
}

const TYPE_TEXTS: Partial<Record<number, string>> = {
  [BoardAuthorType.representative]: 'modules.users/board_author_types.labels.representative.val',
  [BoardAuthorType.organizer]: 'modules.users/board_author_types.labels.organizer.val',
  [BoardAuthorType.manager]: 'modules.users/board_author_types.labels.manager.val',
  [BoardAuthorType.admin]: 'modules.users/board_author_types.labels.admin.val',
};

/** The author of a post, comment or other board item. */
export class BoardAuthor extends BaseEntity {
  @Field('Number') type?: number | null;
  @Field('String') name?: string | null;
  @Field('String') member_name?: string | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') member_image_id?: number | null;
  @Field(BirthInfo) member_birth_info?: BirthInfo | null;
  @Field('Number') user_id?: number | null;

  get isMember(): boolean {
    return this.type === BoardAuthorType.member;
  }

  get isRepresentative(): boolean {
    return this.type === BoardAuthorType.representative;
  }

  get isOrganizer(): boolean {
    return this.type === BoardAuthorType.organizer;
  }

  get isManager(): boolean {
    return this.type === BoardAuthorType.manager;
  }

  get isAdmin(): boolean {
    return this.type === BoardAuthorType.admin;
  }

  /** A translation key. */
  get typeText(): string {
    return TYPE_TEXTS[this.type ?? 0] ?? 'modules.users/board_author_types.labels.member.val';
  }

  get memberInitials(): string {
    const names = (this.member_name ?? '').split(' ');
    const initials = names.length > 1 ? [names[0], names[names.length - 1]] : names;
    return initials.map((name) => name.charAt(0)).join('');
  }
}

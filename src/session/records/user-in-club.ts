import { Field } from '@core/entity/field';
import { User } from '@core/values/user';
import { UsedClub } from './used-club';
import {
  isSameUserInClubId,
  isSameUserInClubMemberId,
  type UserInClubId,
  type UserInClubMemberId,
} from './user-in-club-id';
import { UserInClubToken } from './user-in-club-token';

/** One login of one user in one paired club. Its JSON is that of the club: tokens stay out of dumps and reports. */
export class UserInClub extends UsedClub {
  /** A stored login knows the id and the e-mail. */
  @Field(User) user!: User;
  @Field(UserInClubToken) refresh_token?: UserInClubToken | null;
  /** Absent until the user has chosen a member. */
  @Field(UserInClubToken) access_token?: UserInClubToken | null;
  /** The member of the access token. */
  @Field('Number') member_id?: number | null;

  get id(): UserInClubId {
    return { clubUUID: this.club.uuid, userId: this.user.id };
  }

  get userInClubMemberId(): UserInClubMemberId {
    return { ...this.id, memberId: this.member_id };
  }

  doesMatchId(id: UserInClubId): boolean {
    return isSameUserInClubId(this.id, id);
  }

  doesMatchUserInClubMemberId(id: UserInClubMemberId): boolean {
    return isSameUserInClubMemberId(this.userInClubMemberId, id);
  }
}

import { Field } from '@core/entity/field';
import { Member } from '@features/members/records/member';
import { PostUserViews } from './post-user-views';
import { PostViewCounts } from './post-view-counts';

export class PostMemberViews extends PostViewCounts {
  @Field(() => Member) member?: Member | null;
  /** The accounts that act for the member. */
  @Field([PostUserViews]) users?: PostUserViews[] | null;
}

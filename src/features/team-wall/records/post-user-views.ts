import { Field } from '@core/entity/field';
import { User } from '@core/values/user';
import { PostViewCounts } from './post-view-counts';

export class PostUserViews extends PostViewCounts {
  @Field(User) user?: User | null;
}

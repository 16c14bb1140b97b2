import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { PostMemberViews } from './post-member-views';

/** How many people a post has reached. */
export class PostViewAnalytics extends BaseEntity {
  @Field('Number') members_reach?: number | null;
  @Field('Number') users_reach?: number | null;
  @Field('Number') mails_sent_count?: number | null;
  @Field('Number') total_views_count?: number | null;
  @Field('Number') mails_delivery_count?: number | null;
  @Field('Number') mails_open_count?: number | null;
  @Field('Number') web_views_count?: number | null;
  @Field('Number') app_views_count?: number | null;
  @Field([PostMemberViews]) members?: PostMemberViews[] | null;
}

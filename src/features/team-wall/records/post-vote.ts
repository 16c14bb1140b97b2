import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { BoardAuthor } from '@core/values/board-author';

/** A member's vote for one answer of a poll. */
export class PostVote extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') post_id?: number | null;
  @Field('Number') post_choice_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** One of the answers of a poll. */
export class PostChoice extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') post_id?: number | null;
  @Field('String') label?: string | null;
  @Field('Number') votes_count?: number | null;
}

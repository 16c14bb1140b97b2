import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class MemberNewCount extends BaseEntity {
  @Field('Number') member_id!: number;
  @Field('Number') count!: number;
}

/** How much is new, in all and for each member of the login. */
export class NewCounts extends BaseEntity {
  @Field('Number') new_count!: number;
  @Field([MemberNewCount]) new_counts_by_member!: MemberNewCount[];
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { ValueWithFormatted } from '@core/values/value-with-formatted';

/** What one member has in a member account. */
export class MemberAccountAnalytics extends BaseEntity {
  /** That of the account. */
  @Field('Number') id!: number;
  /** The member's balance. */
  @Field(ValueWithFormatted) state?: ValueWithFormatted | null;
  @Field('Number') transactions_count?: number | null;
  @Field('DateTime') last_transaction_at?: Date | null;
}

import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { AtomType } from '@core/values/atom-type';
import { Money } from '@core/values/money';

/** The unsettled payments that top a member account up. */
export class MemberAccountPaymentsSummary extends BaseEntity {
  @Field('Array') id?: unknown[] | null;
  @Field(Money) sum?: Money | null;
  @Field('Number') count?: number | null;
  @Field('Number') after_maturity?: number | null;

  get statusColor(): AtomType {
    return (this.after_maturity ?? 0) > 0 ? 'danger' : 'warning';
  }
}

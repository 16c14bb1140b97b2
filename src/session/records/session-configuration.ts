import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class SessionConfiguration extends BaseEntity {
  @Field('Boolean') show_recommend_qor?: boolean | null;
  @Field('Number') phase?: number | null;
  @Field('Boolean') show_ppc?: boolean | null;
  @Field('Boolean') is_external_support_enabled?: boolean | null;
  @Field('Boolean') use_payment_symbols?: boolean | null;
}

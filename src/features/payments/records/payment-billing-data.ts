import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { FullAddress } from '@core/records/full-address';

/** Who receives a payment. */
export class PaymentBillingData extends BaseEntity {
  @Field('String') name?: string | null;
  @Field(FullAddress) address?: FullAddress | null;
  @Field('String') company_id?: string | null;
  @Field('String') company_vat_id?: string | null;
  @Field('String') bank_name?: string | null;
  @Field('String') bic?: string | null;
  @Field('String') iban?: string | null;
  @Field('String') account_number?: string | null;
}

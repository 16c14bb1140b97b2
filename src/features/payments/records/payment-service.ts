import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { PaymentServiceSettings } from './payment-service-settings';

export enum PaymentInstrument {
  paymentCard = 1,
  googlePay = 2,
  applePay = 3,
}

/** A provider of card payments that the club has a contract with. */
export class PaymentService extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') service?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') instruments?: PaymentInstrument[] | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(PaymentServiceSettings) settings?: PaymentServiceSettings | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @Field('String') label?: string | null;
}

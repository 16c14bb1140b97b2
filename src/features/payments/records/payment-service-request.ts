import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { Money } from '@core/values/money';
import { PaymentServiceRequestPayload } from './payment-service-request-payload';
import type { PaymentInstrument } from './payment-service';

export enum PaymentServiceRequestStatus {
  pending = 0,
  paid = 1,
  failed = 2,
}

/** An attempt to pay by card: the provider's page takes it from there. */
export class PaymentServiceRequest extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('Number') payment_service_id?: number | null;
  @FieldInCreateFormat() @Field('Number') payment_id?: number | null;
  @Field('Number') service?: number | null;
  @FieldInCreateFormat(null) @Field('Number') instrument?: PaymentInstrument | null;
  @FieldInCreateFormat(null) @Field(Money) amount?: Money | null;
  @Field('Number') status?: PaymentServiceRequestStatus | null;
  @Field('Number') error_type?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field(PaymentServiceRequestPayload) payload?: PaymentServiceRequestPayload | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get isPending(): boolean {
    return this.status === PaymentServiceRequestStatus.pending;
  }
}

import { BaseEntity, type SerializedEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { EntityTransformFormat } from '@core/entity/field-descriptor';
import { PaymentScheduleInstallment } from './payment-schedule-installment';

/** The installment plan of a payment or of a payment group. */
export class PaymentSchedule extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_visible?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_percentage?: boolean | null;
  @FieldInCreateFormat()
  @FieldInUpdateFormat()
  @Field([PaymentScheduleInstallment])
  schedule?: PaymentScheduleInstallment[] | null;
  @Field('Number') total_amount?: number | null;
  @Field('Number') installments_count?: number | null;
  @Field('Date') last_due_date?: Date | null;
  @Field('String') currency?: string | null;
  @Field('Number') paid_amount?: number | null;

  /** That of the last installment in the plan's own order. */
  get lastInstallmentDueDate(): Date | null {
    return this.schedule?.at(-1)?.due_date ?? null;
  }

  /** An update names both flags, also when the record has none. */
  override transform(format: EntityTransformFormat): unknown {
    const body = super.transform(format) as SerializedEntity;
    return format === EntityTransformFormat.update ? { is_percentage: false, is_visible: false, ...body } : body;
  }
}

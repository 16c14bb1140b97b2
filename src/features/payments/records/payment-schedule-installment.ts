import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Money } from '@core/values/money';

export class PaymentScheduleInstallment extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field(Money) amount?: Money | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') due_date?: Date | null;
}

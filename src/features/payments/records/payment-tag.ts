import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ColoredEntity } from '@kit/records/colored-entity';
import { withPermissions } from '@session/records/with-permissions';

export class PaymentTag extends withPermissions(ColoredEntity) {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.paymentTag;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') specific_symbol?: string | null;
  @Field('String') type?: string | null;
}

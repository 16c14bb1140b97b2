import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A rule for discounts: an amount or a percentage. */
export class DiscountDefinition extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.discountDefinition;

  @Field('Number') id!: number;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') percentage?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') label?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get hasDiscountMode(): boolean {
    return !!this.percentage || !!this.amount;
  }

  get discountModeTranslationId(): string {
    if (this.percentage) return 'modules.payments/discounts.labels.percent.abbr';
    return this.amount
      ? 'modules.payments/discounts.labels.absolute.val'
      : 'modules.payments/discounts.labels.none.val';
  }
}

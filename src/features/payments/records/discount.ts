import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A discount on one payment: an amount, and the rate in percent from which it comes. */
export class Discount extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.discount;

  @Field('Number') id!: number;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') discount_definition_id?: number | null;
  @FieldInCreateFormat() @Field('Number') payment_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') percentage?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') label?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
}

/** The field names, for lists that name their columns. */
export const DISCOUNT_FIELDS = {
  id: 'id',
  discount_definition_id: 'discount_definition_id',
  payment_id: 'payment_id',
  amount: 'amount',
  percentage: 'percentage',
  label: 'label',
  internal_note: 'internal_note',
  created_at: 'created_at',
  updated_at: 'updated_at',
} as const satisfies Partial<Record<keyof Discount, string>>;

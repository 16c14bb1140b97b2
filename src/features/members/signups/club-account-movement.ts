import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Money } from '@core/values/money';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** One booking on an account of the club. Its codes are those of the gateway's enumerators "club_account_movement_…". */
export class ClubAccountMovement extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.clubAccountMovement;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') club_account_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') club_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') type?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') kind?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') state?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') accounted_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') cancelled_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(Money) amount?: Money | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(Money) account_state?: Money | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field(Money) price_amount?: Money | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') price_currency_id?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') billing_pricelist_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') user_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') admin_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
}

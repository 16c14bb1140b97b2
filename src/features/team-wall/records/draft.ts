import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** Something that a member has begun to write and wants to finish later. */
export class Draft extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.draft;

  @Field('Number') id!: number;
  /** Of the record that is being written. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') reference_type?: number | null;
  /** That record, as plain JSON. */
  @FieldInCreateFormat({}) @FieldInUpdateFormat() @Field('Object') payload?: object | null;
  /** Keeps the drafts of one place together, such as those of a team's wall. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') custom_id?: string | null;
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
}

import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** What the club publishes to its members: a text, and any number of files. */
export class Document extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.document;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  /** Rich text. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('Number') created_by_user_id?: number | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
}

import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

export class MemberFileTag extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberFileTag;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') color?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
}

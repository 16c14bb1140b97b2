import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** What somebody does on a team's staff, such as "Head coach". */
export class TrainerRole extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.trainerRole;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  /** Staff with this role count in the attendance. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') attendance?: boolean | null;
}

import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A team where only its name matters. */
export class TeamBase extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.team;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @Field('DateTime') deleted_at?: Date | null;
}

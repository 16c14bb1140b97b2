import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A unit of the club that holds several teams, such as "Youth". */
export class TeamGroup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.teamGroup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_for_registration?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') season_group_id?: number | null;
  @Field('Number') teams_count?: number | null;
}

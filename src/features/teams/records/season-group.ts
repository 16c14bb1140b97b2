import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** The seasons of one part of the club, such as a sport with a calendar of its own. */
export class SeasonGroup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.seasonGroup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat(false) @Field('Boolean') is_default?: boolean | null;
  @Field('Number') seasons_count?: number | null;
}

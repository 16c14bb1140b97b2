import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

export class PlaceCategory extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.placeCategory;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') visible_on_map?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
}

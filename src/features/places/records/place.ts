import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { FullAddress } from '@core/records/full-address';
import { HierarchyEntity } from '@core/records/hierarchy-entity';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { PlaceCategory } from './place-category';

export const PLACE_REFERENCE_TYPE = REFERENCE_TYPE.place;

/** Where a club holds its events; a hall may lie in a larger place. */
export class Place extends PermissionedEntity {
  readonly REFERENCE_TYPE = PLACE_REFERENCE_TYPE;

  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') longitude?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') latitude?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') email?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') phone_number?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') web_url?: string | null;
  /** Among its siblings. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') visible_on_web?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') parent_id?: number | null;
  @FieldInCreateFormat({}) @FieldInUpdateFormat() @Field(FullAddress) address?: FullAddress | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Array') place_category_ids?: number[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  @Field([PlaceCategory]) categories?: PlaceCategory[] | null;
  @Field([HierarchyEntity]) ancestors?: HierarchyEntity[] | null;
  @Field('Boolean') can_have_children?: boolean | null;
  @Field('Boolean') is_leaf?: boolean | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field('Number') map_image_id?: number | null;
  /** Begins with the names of the ancestors. */
  @Field('String') hierarchy_full_name?: string | null;

  get hasCoordinates(): boolean {
    return !!this.longitude && !!this.latitude;
  }
}

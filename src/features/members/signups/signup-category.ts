import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { HierarchyEntity } from '@core/records/hierarchy-entity';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** Signups are kept in a tree of categories. */
export class SignupCategory extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.signupCategory;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Object') public_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Object') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Object') icon_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Object') color?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  /** A code of the gateway's enumerator "signup_category_access_type". */
  @FieldInCreateFormat(1) @FieldInUpdateFormat() @Field('Number') access_type?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') internal_note?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') parent_id?: number | null;
  @Field([HierarchyEntity]) ancestors?: HierarchyEntity[] | null;
  @Field('Boolean') can_have_children?: boolean | null;
  @Field('Boolean') is_leaf?: boolean | null;
  @Field('String') hierarchy_full_name?: string | null;
  @Field('Number') hierarchy_signups_count?: number | null;

  get displayName(): string {
    return this.public_name || this.name;
  }
}

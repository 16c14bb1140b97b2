import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from './permissioned-entity';

export class RolePermission extends BaseEntity {
  /** See `AppModuleName`. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') module!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') level!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') scope?: number | null;
}

/** A set of rights that the club gives to members. */
export class Role extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.role;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') scope?: number | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([RolePermission]) permissions?: RolePermission[] | null;
  @Field('Number') members_count?: number | null;
}

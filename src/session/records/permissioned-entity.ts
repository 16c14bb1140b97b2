import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { ObjectPermissions } from './object-permissions';

/** Base of records that say what the acting member may do with them. The answers are read, never sent. */
export abstract class PermissionedEntity extends BaseEntity {
  @Field(ObjectPermissions) _permissions?: ObjectPermissions | null;
}

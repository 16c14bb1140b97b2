import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { BasicObjectPermissions } from './basic-object-permissions';

/** The gateway's permission answers for one record. */
export class ObjectPermissions extends BaseEntity {
  @Field(BasicObjectPermissions) basic?: BasicObjectPermissions | null;
}

import { Field } from '@core/entity/field';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** Where a record keeps the id of its draft. */
export const BaseDraftEntityWithPermissionsProperty = 'draft_id';

/** Base of records that can be kept as a draft while they are written. */
export abstract class BaseDraftEntityWithPermissions extends PermissionedEntity {
  /** The draft that the record was opened from; never sent. */
  @Field('Number') draft_id?: number | null;
}

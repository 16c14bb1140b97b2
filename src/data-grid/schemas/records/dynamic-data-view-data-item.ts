import { Field } from '@core/entity/field';
import { ObjectPermissions } from '@session/records/object-permissions';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** What a row has in one column. */
export interface DynamicDataViewValue {
  value?: unknown;
  /** Prepared by the gateway. */
  display_value?: unknown;
  error?: { severity: number; text: string } | null;
  /** A colour name, such as "danger". */
  color_type?: string | null;
}

/** A row of a grid that the gateway describes. */
export class DynamicDataViewDataItem<ExtraData = unknown> extends PermissionedEntity {
  @Field('Number') id!: number;
  /** By the keys of the columns that were asked for. */
  @Field('Object') properties!: Record<string, DynamicDataViewValue | undefined>;
  @Field(ObjectPermissions, { loadFrom: ['permissions'] }) override _permissions?: ObjectPermissions | null;

  /** The type of the record that the row stands for; permissions are asked about it. */
  REFERENCE_TYPE?: number;
  /** What the grid's page asks for beside the columns. */
  extra_data?: ExtraData;
}

import type { BaseEntity } from '@core/entity/base-entity';
import { isPlainRecord } from '@core/lib/is-plain-record';
import type { EntityClass } from '@core/lib/nested-factory';
import { ObjectPermissions } from './object-permissions';

type EntityBase = abstract new (data?: unknown) => BaseEntity;

export interface WithPermissions {
  _permissions?: ObjectPermissions;
}

type Permissioned<B extends EntityBase> = (new (data?: unknown) => InstanceType<B> & WithPermissions) &
  Omit<B, 'prototype'>;

/** The permissions of `PermissionedEntity` for records that already extend another base. */
export function withPermissions<B extends EntityBase>(base: B): Permissioned<B> {
  class PermissionedRecord extends (base as unknown as EntityClass<BaseEntity>) implements WithPermissions {
    _permissions?: ObjectPermissions;

    constructor(data?: unknown) {
      super(data);
      const permissions = isPlainRecord(data) ? data['_permissions'] : undefined;
      if (isPlainRecord(permissions) && isPlainRecord(permissions['basic'])) {
        this._permissions = new ObjectPermissions(permissions);
      }
    }
  }
  return PermissionedRecord as unknown as Permissioned<B>;
}

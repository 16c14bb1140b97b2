import { BaseEntity } from '@core/entity/base-entity';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { higherPermissions, impliedPermissions } from './permission-level';
import { MissingPermissionResult, PermissionResult } from './permission-result';

type PermissionTable = Readonly<Record<string, true | PermissionResult>>;

export interface RelatedObjectPermission {
  permission: string;
  relatedObjectType: number | null | undefined;
}

/** What the acting member may do with one record, by action word. Only `true` allows. */
export class BasicObjectPermissions extends BaseEntity {
  /** Null when the gateway named no permission at all. */
  readonly _permissionsObject: PermissionTable | null;

  constructor(data?: unknown) {
    super();
    this._permissionsObject =
      data instanceof BasicObjectPermissions ? data._permissionsObject : buildPermissionsObject(data);
  }

  hasOwnPermission(permission: string): true | PermissionResult {
    const table = this._permissionsObject;
    return table && Object.hasOwn(table, permission) ? table[permission] : new MissingPermissionResult();
  }

  /** Asks about the records of another type that belong to this one, such as the attendances of an event. */
  hasPermissionForRelatedObject({ permission, relatedObjectType }: RelatedObjectPermission): true | PermissionResult {
    return this.hasOwnPermission(`${permission}:${relatedObjectType}`);
  }
}

/** Spelled out once, so that every later question is one look-up. Where two keys disagree, the later one holds. */
function buildPermissionsObject(basic: unknown): PermissionTable | null {
  const entries = Object.entries(isPlainRecord(basic) ? basic : {});
  if (!entries.length) return null;
  const table: Record<string, true | PermissionResult> = {};
  for (const [key, value] of entries) {
    const isGranted = value === true;
    const answer = isGranted || new PermissionResult(value);
    for (const concerned of [key, ...(isGranted ? impliedPermissions(key) : higherPermissions(key))]) {
      table[concerned] = answer;
    }
  }
  return table;
}

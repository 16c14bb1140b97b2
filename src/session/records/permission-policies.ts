import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { isPlainRecord } from '@core/lib/is-plain-record';

/** What the gateway's policy keys mean to the app. */
const FLAGS = {
  /** A refusal to create holds over the right to write. */
  create: (raw) => ('create' in raw ? raw['create'] === true : raw['write-base'] === true),
  bulkSort: anyOf('bulk-sort'),
  manageRoles: anyOf('manage-roles'),
  copyToNewSeason: anyOf('copy-to-new-season'),
  writeGlobal: anyOf('write-global'),
  readGlobal: anyOf('read-global', 'write-global'),
  writeBase: anyOf('write-base'),
  readBase: anyOf('read-base', 'write-base'),
  use: anyOf('use'),
  canHavePublicScreenDescriptionBase: anyOf('can-have-public-screen-description-base'),
  canRequestCreditTopup: anyOf('request:109'),
} satisfies Record<string, (raw: Readonly<Record<string, unknown>>) => boolean>;

export type PermissionPolicyType = keyof typeof FLAGS;

export class BasicPermissionPolicies extends BaseEntity {
  readonly _permissionPoliciesObject: Readonly<Record<PermissionPolicyType, boolean>> | null;

  constructor(data?: unknown) {
    super();
    const entries = isPlainRecord(data) ? Object.entries(FLAGS).map(([flag, isSet]) => [flag, isSet(data)]) : null;
    this._permissionPoliciesObject = entries && (Object.fromEntries(entries) as Record<PermissionPolicyType, boolean>);
  }

  hasOwnPolicy(policy: PermissionPolicyType): boolean {
    return this._permissionPoliciesObject?.[policy] ?? false;
  }
}

/** What the acting member may do with a whole kind of records, finer than the rights of a module. */
export class PermissionPolicies extends BaseEntity {
  @Field(BasicPermissionPolicies) basic?: BasicPermissionPolicies | null;
}

function anyOf(...keys: readonly string[]): (raw: Readonly<Record<string, unknown>>) => boolean {
  return (raw) => keys.some((key) => raw[key] === true);
}

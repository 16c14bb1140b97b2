import { type DataGridModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { ObjectPermissionsQuery } from './objects-permissions.service';

export interface CanPermissionFilterOptions {
  /** Narrows the right to what belongs to one object. */
  onlyFor?: { objectType: number; id: number };
  considerFilterAsDefault?: boolean;
}

/** Asks only for records with which the acting member may do something. */
export function canPermissionFilterModifier(
  permission: string | Pick<ObjectPermissionsQuery, 'permission' | 'relatedObjectType'>,
  { onlyFor, considerFilterAsDefault }: CanPermissionFilterOptions = {},
): DataGridModifier {
  const right =
    typeof permission === 'string' ? permission : `${permission.permission}:${permission.relatedObjectType}`;
  const value = onlyFor ? `${right}/${onlyFor.objectType}:${onlyFor.id}` : right;
  return withFilter(['can'], FilterOperator.EQUAL, value, {
    shouldConsiderFilterAsDefault: considerFilterAsDefault === true,
  });
}

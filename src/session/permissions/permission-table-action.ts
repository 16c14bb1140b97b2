import { inject } from '@angular/core';
import { type Observable, asyncScheduler, combineLatest, debounceTime, isObservable, map, of } from 'rxjs';
import {
  type DisabledAnswer,
  type ObjectPermissionsQuery,
  ObjectsPermissionsService,
} from './objects-permissions.service';

type Visibility = boolean | DisabledAnswer;

/** What an action of a table row says about itself: shown, hidden, or shown with a reason why it can't be used. */
export interface RowAction<R> {
  isVisible?: (row: R) => boolean | null | undefined | Observable<Visibility>;
}

type RowPermission = Pick<ObjectPermissionsQuery, 'permission' | 'relatedObjectType'>;

/** The action for rows that grant the permission. Call it where `inject` works. */
export function permissionTableAction<R extends NonNullable<ObjectPermissionsQuery['object']>, A extends RowAction<R>>(
  action: A,
  permission: RowPermission,
): A & Required<RowAction<R>> {
  const permissions = inject(ObjectsPermissionsService);
  return {
    ...action,
    isVisible: (row: R) => {
      const own = action.isVisible ? (action.isVisible(row) ?? false) : true;
      const granted = permissions.getPermissionResult({ object: row, ...permission });
      if (own === false || (typeof own === 'boolean' && typeof granted === 'boolean')) return own && granted;
      return combineLatest([toStream(own), toStream(granted)]).pipe(
        debounceTime(0, asyncScheduler),
        map(([ownAnswer, grantedAnswer]) => join(ownAnswer, grantedAnswer)),
      );
    },
  };
}

/** A reason of the permission comes before one of the action. */
function join(own: Visibility, granted: Visibility): Visibility {
  if (own === false) return false;
  if (typeof granted !== 'boolean' && granted.disabledReason !== null) return granted;
  if (own !== true) return own;
  return granted === true;
}

function toStream(answer: Visibility | Observable<Visibility>): Observable<Visibility> {
  return isObservable(answer) ? answer : of(answer);
}

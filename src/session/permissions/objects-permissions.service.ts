import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import type { ObjectPermissions } from '@session/records/object-permissions';
import { MissingPermissionResult, type PermissionResult } from '@session/records/permission-result';
import { GlobalPermissionsService } from './global-permissions.service';

/** A question about one record. */
export interface ObjectPermissionsQuery {
  object: { _permissions?: ObjectPermissions | null; REFERENCE_TYPE?: number } | null | undefined;
  /** The gateway's word for the action, such as "write", "delete" or "pin". */
  permission: string;
  /** Asks about the records of this type that belong to the object, such as the attendances of an event. */
  relatedObjectType?: number | null;
}

/** The action is shown, but can't be used; the text says why. */
export interface DisabledAnswer {
  disabledReason: string | null;
}

/** True allows, false hides. A stream asks the session whether the member may know the reason, and follows it. */
export type ObjectPermissionAnswer = boolean | Observable<false | DisabledAnswer>;

/** What the acting member may do with one record, from the answers that came with it. */
@Injectable()
export class ObjectsPermissionsService {
  private readonly globalPermissions = inject(GlobalPermissionsService);
  private readonly errorHandler = inject(ErrorHandler);

  getPermissionResult(query: ObjectPermissionsQuery): ObjectPermissionAnswer {
    const referenceType = isAboutRelated(query) ? query.relatedObjectType : query.object?.REFERENCE_TYPE;
    return this.resolvePermissionsResult(referenceType, this.lookUp(query), query.permission);
  }

  /** Whether the record itself grants the action. */
  canActiveMember(query: ObjectPermissionsQuery): boolean {
    return this.lookUp(query) === true;
  }

  /** A refusal with a reason is shown to those who could do the same with other records of the kind. */
  resolvePermissionsResult(
    referenceType: number | null | undefined,
    result: boolean | PermissionResult,
    permission: string,
  ): ObjectPermissionAnswer {
    if (typeof result === 'boolean') return result;
    if (result instanceof MissingPermissionResult) return false;
    const { reason } = result;
    return this.globalPermissions
      .canActiveMemberForRights$({ permissionType: permission, objectReferenceType: referenceType as number })
      .pipe(map((hasRights) => (hasRights && reason ? { disabledReason: reason } : false)));
  }

  private lookUp(query: ObjectPermissionsQuery): boolean | PermissionResult {
    const { object, permission, relatedObjectType } = query;
    const basic = object?._permissions?.basic;
    if (!basic) {
      const message = 'Missing permissions object, fall-backing to false.';
      this.errorHandler.handleError(new DebugError(message, { ...query, basicPermissionsObject: basic }));
      return false;
    }
    return isAboutRelated(query)
      ? basic.hasPermissionForRelatedObject({ permission, relatedObjectType })
      : basic.hasOwnPermission(permission);
  }
}

/** Also with a type of null: whoever names the field means other records. */
function isAboutRelated(query: ObjectPermissionsQuery): boolean {
  return 'relatedObjectType' in query;
}

import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ReferenceType } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** Whether the acting member has a right to records of this type at all. Call it where `inject` works. */
export function canAccess(objectReferenceType: ReferenceType): Observable<boolean> {
  return inject(GlobalPermissionsService).canActiveMember$({ objectReferenceType, permissionType: 'access' });
}

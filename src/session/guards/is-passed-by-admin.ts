import { inject } from '@angular/core';
import { type Observable, combineLatest, defer, map, of, take } from 'rxjs';
import { AuthService } from '@session/auth.service';
import { AdminAccessTypeService } from './admin-access-type.service';

/**
 * Administrators of the platform have nothing to confirm, unless they ask to see the app as members do. Call it where
 * `inject` works.
 */
export function isPassedByAdmin(): Observable<boolean> {
  const auth = inject(AuthService);
  const adminAccess = inject(AdminAccessTypeService, { optional: true });
  return defer(() => combineLatest([auth.isUserAdmin(), adminAccess?.accessType$ ?? of(null)])).pipe(
    take(1),
    map(([isAdmin, accessType]) => isAdmin && accessType !== 'full'),
  );
}

import { type Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ReferenceType } from '@core/values/reference-type';
import { activeMemberId } from '@features/members/active-member-id';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** The acting member, while they may see records of that kind. To be called where `inject` works. */
export function ownMemberWithAccessTo(objectReferenceType: ReferenceType): Signal<number | undefined> {
  const memberId = activeMemberId();
  const mayAccess = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({ objectReferenceType, permissionType: 'access' }),
  );
  return computed(() => (mayAccess() ? memberId() : undefined));
}

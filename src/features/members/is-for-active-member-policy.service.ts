import { Injectable, inject } from '@angular/core';
import type { ValuePolicy } from '@core/api/request-options';
import { PermissionPolicyError } from '@core/errors/permission-policy-error';
import { AuthService } from '@session/auth.service';

/** Refuses what belongs to another member than the acting one. */
@Injectable({ providedIn: 'root' })
export class IsForActiveMemberPolicyService {
  private readonly auth = inject(AuthService);

  /** For the `valuePolicies` of a read. */
  isForActiveMember(): ValuePolicy {
    return (value) => {
      const memberId = (value as { member_id?: number | null } | null | undefined)?.member_id;
      const activeMember = this.auth.currentSession$.value?.active_member;
      if (!activeMember || memberId !== activeMember.id) throw new PermissionPolicyError();
    };
  }
}

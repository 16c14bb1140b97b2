import { type Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AuthService } from '@session/auth.service';

/** Whose pages are open. The session speaks often; this changes only with the member. */
export function activeMemberId(): Signal<number | undefined> {
  const session = toSignal(inject(AuthService).currentSession$);
  return computed(() => session()?.active_member?.id);
}

import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { map, of, switchMap, take } from 'rxjs';
import { ClubManagerService } from '@session/selection/club-manager.service';

/** "My clubs" lies outside of every club: whoever opens it leaves the current one, and the next start stays out, too. */
export const deselectUserInClubGuard: CanActivateFn = () => {
  const clubManager = inject(ClubManagerService);
  return clubManager.selectedUserInClub$.pipe(
    take(1),
    switchMap((login) => (login ? clubManager.selectUserInClub(null) : of(undefined))),
    map(() => true),
  );
};

import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { map, of, switchMap, take } from 'rxjs';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { ClubManagerService } from '@session/selection/club-manager.service';

/**
 * "My clubs" lies outside of every club: whoever opens it leaves the current one, and the next start stays out, too.
 * Whom the app itself has led here, for want of a connection, finds their club again at the next start.
 */
export const deselectUserInClubGuard: CanActivateFn = () => {
  const clubManager = inject(ClubManagerService);
  const isLedHere = inject(Router).currentNavigation()?.extras.state?.[IS_INTERNAL_SYSTEM_NAVIGATION] === true;
  return clubManager.selectedUserInClub$.pipe(
    take(1),
    switchMap((login) => {
      if (!login) return of(undefined);
      return isLedHere ? of(clubManager.pauseSelection()) : clubManager.selectUserInClub(null);
    }),
    map(() => true),
  );
};

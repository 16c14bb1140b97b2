import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { map, of, switchMap, take } from 'rxjs';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PUBLIC_PAGES } from '@core/pages/public-pages';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { pageRedirector } from './page-redirector';

/** Without a selected login the user picks one, or pairs a first club. */
export const selectedUserInClubGuard: CanActivateFn = () => {
  const redirectTo = pageRedirector();
  const usersInClubs = inject(UsersInClubsService);
  return inject(ClubManagerService).selectedUserInClub$.pipe(
    take(1),
    switchMap((login) =>
      login
        ? of(true)
        : usersInClubs
            .loadStoredUsedClubs$()
            .pipe(map((clubs) => redirectTo(clubs.length ? ClubManagerPageIds.index : PUBLIC_PAGES.starter.id))),
    ),
  );
};

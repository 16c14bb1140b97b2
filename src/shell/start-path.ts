import { inject } from '@angular/core';
import type { RedirectFunction } from '@angular/router';
import { map, of, switchMap, take } from 'rxjs';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PUBLIC_PAGES } from '@core/pages/public-pages';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';

/** The page behind "/". The guards lead there too, but only after the code of the club's pages has been loaded for nothing. */
export const startPath: RedirectFunction = () => {
  const pages = inject(PagesRegisterService);
  const usersInClubs = inject(UsersInClubsService);
  return inject(ClubManagerService).selectedUserInClub$.pipe(
    take(1),
    switchMap((login) =>
      login
        ? of(IN_CLUB_DASHBOARD_PAGES.dashboard.id)
        : usersInClubs
            .loadStoredUsedClubs$()
            .pipe(map((clubs) => (clubs.length ? ClubManagerPageIds.index : PUBLIC_PAGES.starter.id))),
    ),
    map((pageId) => pages.getRawPage(pageId)?.absolutePath ?? '/errors'),
  );
};

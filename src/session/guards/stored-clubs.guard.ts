import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { map } from 'rxjs';
import { PUBLIC_PAGES } from '@core/pages/public-pages';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { pageRedirector } from './page-redirector';

/** A phone without clubs starts on the starter page. */
export const storedClubsGuard: CanActivateFn = () => {
  const redirectTo = pageRedirector();
  return inject(UsersInClubsService)
    .loadStoredUsedClubs$()
    .pipe(map((clubs) => !!clubs.length || redirectTo(PUBLIC_PAGES.starter.id)));
};

import { inject } from '@angular/core';
import { type CanActivateFn, RedirectCommand, Router } from '@angular/router';
import { map } from 'rxjs';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';

/** For the pages of a phone without clubs. */
export const noStoredClubsGuard: CanActivateFn = () => {
  const home = new RedirectCommand(inject(Router).parseUrl('/'), { replaceUrl: true });
  return inject(UsersInClubsService)
    .loadStoredUsedClubs$()
    .pipe(map((clubs) => !clubs.length || home));
};

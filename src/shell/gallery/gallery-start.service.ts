import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, catchError, defer, map, switchMap } from 'rxjs';
import { I18nService } from '@core/i18n/i18n.service';
import { ClubManagerActionsService } from '@features/club-access/club-manager-actions.service';
import { toUsedClub } from '@features/club-access/pairing/known-club-forms.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { ApplicationInitializationService } from '../start-up/application-initialization.service';
import { GALLERY_ROUTES } from './gallery.routes';

const DEMO_CLUB = { appCode: '123456' };
/** Runs the demo club, so that every right is his. */
const MAX = { email: 'max@example.org', password: 'riverside' };

/** Starts like the app, with pages of its own and with somebody signed in. */
@Injectable({ providedIn: 'root' })
export class GalleryStartService extends ApplicationInitializationService {
  private readonly clubAccess = inject(ClubManagerActionsService);
  private readonly logins = inject(UsersInClubsService);
  private readonly language = inject(I18nService);
  private readonly router = inject(Router);

  override initialize(): Observable<void> {
    this.router.resetConfig(GALLERY_ROUTES);
    return this.logins
      .getStoredUsersInClubs$()
      .pipe(switchMap(({ length }) => (length ? super.initialize() : this.signInAndStartAgain())));
  }

  /** Without the demo gateway the elements can still be looked at. */
  private signInAndStartAgain(): Observable<void> {
    return defer(() => this.clubAccess.loadClubByAppCode(DEMO_CLUB)).pipe(
      map(toUsedClub),
      switchMap((usedClub) => this.clubAccess.loginUserInClub({ usedClub, loginData: MAX })),
      catchError(() => this.language.init()),
    );
  }
}

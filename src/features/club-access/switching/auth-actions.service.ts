import { Injectable, inject } from '@angular/core';
import { type Observable, of, switchMap, take } from 'rxjs';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { ConfirmService } from '@core/platform/confirm.service';
import { AuthService } from '@session/auth.service';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { OwnPreferencesService } from '@session/storage/own-preferences.service';

@Injectable({ providedIn: 'root' })
export class AuthActionsService {
  private readonly confirmService = inject(ConfirmService);
  private readonly auth = inject(AuthService);
  private readonly clubManager = inject(ClubManagerService);
  private readonly ownPreferences = inject(OwnPreferencesService);
  private readonly pageLeave = inject(PageLeaveService);

  /** Asks before it takes away something that isn't saved. The app then starts anew; it ends here when the user stays. */
  selectMember(memberId: number): Observable<unknown> {
    return this.pageLeave.confirmRestart().pipe(switchMap(() => this.auth.selectMember(memberId)));
  }

  /** Asks first. The app then starts anew on "My clubs", so no answer ever comes. */
  logout(): Observable<unknown> {
    return this.confirmService
      .confirm({
        message: 'modules.club_manager/hints.logout_confirm.title',
        description: 'modules.club_manager/hints.logout_confirm.desc',
      })
      .pipe(
        switchMap(() => this.clubManager.selectedUserInClub$),
        take(1),
        switchMap((login) => (login ? this.ownPreferences.forget(login.id) : of(undefined))),
        switchMap(() => this.auth.logout()),
      );
  }
}

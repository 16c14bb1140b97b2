import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, catchError, of, switchMap, tap } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { GeneralClubsApiService } from '@features/clubs/api/general-clubs-api.service';
import { ClubActionsService } from '@features/clubs/club-actions.service';
import { ClubModalFormsService } from '@features/clubs/club-modal-forms.service';
import { SessionEndService } from '@session/current-session/session-end.service';
import { isIdentifiersApiEnvironment } from '@session/records/club-reference';
import type { LegacyStoredClub } from '@session/records/legacy-stored-club';
import type { LegacyStoredUser } from '@session/records/legacy-stored-user';
import { toUserInClub } from '@session/records/to-user-in-club';
import { UsedClub } from '@session/records/used-club';
import type { UserInClubId } from '@session/records/user-in-club-id';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { OwnPreferencesService } from '@session/storage/own-preferences.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { LoadingService } from '@kit/loading/loading.service';
import { ClubManagerActionsService } from '../club-manager-actions.service';
import { FailureToastsService } from '../failure-toasts.service';
import { NO_ANSWER_HINT } from '../no-answer';
import { KnownClubFormsService } from '../pairing/known-club-forms.service';

/** Everything that "My clubs" offers for one paired club. */
@Injectable({ providedIn: 'root' })
export class ClubManagerOperationsService {
  private readonly menu = inject(ActionMenuService);
  private readonly confirmService = inject(ConfirmService);
  private readonly failureToasts = inject(FailureToastsService);
  private readonly knownClubs = inject(KnownClubFormsService);
  private readonly actions = inject(ClubManagerActionsService);
  private readonly clubActions = inject(ClubActionsService);
  private readonly clubManager = inject(ClubManagerService);
  private readonly ownPreferences = inject(OwnPreferencesService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly clubsApi = inject(GeneralClubsApiService);
  private readonly clubModalForms = inject(ClubModalFormsService);
  private readonly loading = inject(LoadingService);

  /** Speaks once the menu is shown. */
  openClubSettingsMenu(storedClub: LegacyStoredClub, presentingElement?: HTMLElement): Observable<void> {
    const { storedUsers } = storedClub;
    return this.menu.open(storedClub.club.name, [
      {
        title: 'modules.club_manager/actions.new_login.val',
        run: () => this.handleLoginToExistingClubClick(storedClub, presentingElement).subscribe(),
      },
      {
        title: 'shared/labels.club_information.val',
        run: () => this.openAboutClubModal(storedClub, presentingElement),
      },
      ...(storedUsers.length === 1
        ? [{ title: 'modules.auth/actions.logout.val', run: () => this.removeUserInClub(storedUsers[0], storedClub) }]
        : []),
      {
        title: 'modules.club_manager/labels.remove_club.val',
        isDanger: true,
        run: () => this.handleRemoveClubButtonClick(storedClub),
      },
    ]);
  }

  /** Ends when the login form has been left. A club that its gateway no longer knows leaves the phone. */
  handleLoginToExistingClubClick(storedClub: LegacyStoredClub, presentingElement?: HTMLElement): Observable<void> {
    return this.knownClubs
      .openLoginToPairedClub(storedClub, { presentingElement })
      .pipe(switchMap((isFound) => (isFound ? EMPTY : this.removeStoredClub(storedClub))));
  }

  handleRemoveClubButtonClick(storedClub: LegacyStoredClub): void {
    this.confirmService
      .confirm({ message: 'modules.club_manager/labels.remove_club.title' })
      .pipe(switchMap(() => this.removeStoredClub(storedClub)))
      .subscribe();
  }

  /** Speaks once; a refusal has been explained by then. */
  removeStoredClub(storedClub: LegacyStoredClub): Observable<void> {
    return this.actions.removeStoredClub({ clubUUID: storedClub.club.uuid }).pipe(
      tap(() => this.announceRemoval(storedClub)),
      catchError(() => {
        this.failureToasts.error(
          'modules.club_manager/hints.can_not_remove_club.desc',
          'modules.club_manager/hints.can_not_remove_club.title',
        );
        return of(undefined);
      }),
    );
  }

  removeUserInClub(user: LegacyStoredUser, storedClub: LegacyStoredClub): void {
    const id: UserInClubId = { clubUUID: storedClub.club.uuid, userId: user.id };
    this.confirmService
      .confirm({ message: 'modules.club_manager/hints.logout_confirm.title' })
      .pipe(
        switchMap(() => this.endSession(user, storedClub, id)),
        switchMap(() => this.ownPreferences.forget(id)),
        switchMap(() => this.usersInClubs.removeStoredUserInClub$(id)),
      )
      .subscribe(() => this.announceRemoval(storedClub));
  }

  openAboutClubModal({ club, apiEnvironment }: LegacyStoredClub, presentingElement?: HTMLElement): void {
    const environmentType = isIdentifiersApiEnvironment(apiEnvironment) ? apiEnvironment.environmentType : undefined;
    this.loading
      .withLoading(this.clubsApi.getClubByUUIDAndId(club.id, club.uuid, environmentType))
      .pipe(
        switchMap((found) => {
          if (found) return this.clubModalForms.openClubInformationModal(found, environmentType, presentingElement);
          this.failureToasts.warning();
          return EMPTY;
        }),
      )
      .subscribe({ error: () => this.failureToasts.warning(NO_ANSWER_HINT) });
  }

  /** The login is selected for as long as its requests need its tokens. Whatever fails, the phone forgets the login. */
  private endSession(user: LegacyStoredUser, storedClub: LegacyStoredClub, id: UserInClubId): Observable<void> {
    if (!user.refresh_token?.session?.id) return of(undefined);
    return this.clubManager.selectUserInClub(id).pipe(
      switchMap(() => this.sessionEnd.end(toUserInClub(user, storedClub))),
      catchError(() => of(undefined)),
      switchMap(() => this.clubManager.selectUserInClub(null)),
    );
  }

  private announceRemoval({ club, apiEnvironment }: LegacyStoredClub): void {
    this.clubActions.clubDeleted$.next(new UsedClub({ club, apiEnvironment }));
  }
}

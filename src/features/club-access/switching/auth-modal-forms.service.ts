import { Injectable, inject } from '@angular/core';
import { type Observable, defaultIfEmpty, map, of, switchMap, take } from 'rxjs';
import { ClubModalFormsService } from '@features/clubs/club-modal-forms.service';
import { dialogOpener } from '@kit/dialog/dialog-opener';
import { AuthService } from '@session/auth.service';

/** Dialogs about the current club and who acts in it. Within the club they see its services. */
@Injectable({ providedIn: 'root' })
export class AuthModalFormsService {
  private readonly open = dialogOpener();
  private readonly auth = inject(AuthService);
  private readonly clubModalForms = inject(ClubModalFormsService);

  canOpenSwitchMemberModal(): Observable<boolean> {
    return this.auth.currentSession$.pipe(map((session) => !!session?.canSwitchMember));
  }

  /** Speaks once the members are shown. */
  openSwitchMemberModal(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.auth/actions.switch_member.val',
      load: () => import('./switch-member-modal-content.component').then((m) => m.SwitchMemberModalContentComponent),
      presentingElement,
    });
  }

  /** Speaks once, also when there is no club to show. */
  openCurrentClubInformationModal(presentingElement?: HTMLElement): Observable<void> {
    return this.auth.currentSession$.pipe(
      take(1),
      switchMap((session) =>
        session?.club
          ? this.clubModalForms.openClubInformationModal(session.club, session.environment, presentingElement)
          : of(undefined),
      ),
      defaultIfEmpty(undefined),
    );
  }
}

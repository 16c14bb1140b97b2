import { Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defaultIfEmpty, defer, map, of, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import { ClubModalFormsService } from '@features/clubs/club-modal-forms.service';
import { AuthService } from '@session/auth.service';

/** Dialogs about the current club and who acts in it. Within the club they see its services. */
@Injectable({ providedIn: 'root' })
export class AuthModalFormsService {
  private readonly injector = inject(Injector);
  private readonly auth = inject(AuthService);
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly clubModalForms = inject(ClubModalFormsService);

  canOpenSwitchMemberModal(): Observable<boolean> {
    return this.auth.currentSession$.pipe(map((session) => !!session?.canSwitchMember));
  }

  /** Speaks once the members are shown. */
  openSwitchMemberModal(presentingElement?: HTMLElement): Observable<void> {
    return defer(() => import('./switch-member-modal-content.component')).pipe(
      switchMap(({ SwitchMemberModalContentComponent }) =>
        this.dialogs.openDialog({
          title$: this.translations.selectTranslate<string>('modules.auth/actions.switch_member.val'),
          componentData: { standaloneComponent: SwitchMemberModalContentComponent, parentInjector: this.injector },
          presentingElement,
        }),
      ),
      take(1),
      map(() => undefined),
    );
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

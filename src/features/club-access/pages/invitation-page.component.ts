import { Component, ElementRef, ErrorHandler, Renderer2, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, catchError, of, switchMap, tap } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { DebugError } from '@core/errors/debug-error';
import { isIos } from '@core/lib/is-ios';
import { MemberInvitationPageIds } from '@core/pages/member-invitation-pages';
import type { Club } from '@core/records/club';
import { LocationService } from '@core/platform/location.service';
import { ClubActionsService } from '@features/clubs/club-actions.service';
import { ClubHeroComponent } from '@features/clubs/club-hero/club-hero.component';
import { applyClubTheme } from '@kit/color-scheme/apply-club-theme';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';
import { stepBackByBackButton } from '@kit/overlay/back-button';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { AuthLoginErrorHandlerService } from '@session/current-session/auth-login-error-handler.service';
import { createUsedClubFromEssentialData } from '@session/records/create-used-club-from-essential-data';
import type { UsedClub } from '@session/records/used-club';
import { EMPTY_USER_IN_CLUB } from '@session/records/user-in-club-id';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { ClubManagerActionsService } from '../club-manager-actions.service';
import { UnlockedMemberInvitationsApiService } from '../invitation/api/unlocked-member-invitations-api.service';
import {
  INVITATION_CLUB_DATA$,
  invitationApiEnvironment,
  loadInvitationClub,
} from '../invitation/invitation-club-data.token';
import { InvitationFormsComponent } from '../invitation/invitation-forms.component';
import type { ConsumableInvitation } from '../invitation/records/consumable-invitation';
import { OtpConsumerMissingError } from '../signing-in/otp-consumer-missing-error';

/** Where the link of an invitation leads. It needs no login, and works with the club that invites. */
@Component({
  selector: 'qor-invitation-page',
  imports: [
    ClubHeroComponent,
    DialogIconComponent,
    InvitationFormsComponent,
    IonButtons,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    ResultPageComponent,
    TranslocoPipe,
  ],
  providers: [
    { provide: INVITATION_CLUB_DATA$, useFactory: loadInvitationClub },
    { provide: API_ENVIRONMENT, useFactory: invitationApiEnvironment },
    UnlockedMemberInvitationsApiService,
  ],
  template: `
    <ion-header>
      <ion-toolbar color="primary">
        <ion-buttons slot="start">
          <qor-dialog-icon
            [class.turned]="isIos"
            [icon]="isIos ? 'app-chevron-forward' : 'app-action-back-android'"
            [label]="'shared/actions.back.val' | transloco"
            (click)="returnToPreviousStep()"
          />
        </ion-buttons>
        <ion-title>
          <h1>{{ pageId | transloco }}</h1>
        </ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content color="light">
      @if (clubLoadingFailedSignal()) {
        <qor-result-page
          illustration="server-error"
          [title]="'shared/labels.failure.title' | transloco"
          [button]="tryAgainButton"
          [links]="[clubLoadingFailedLink]"
        />
      } @else {
        <qor-club-hero [club]="usedClub()?.club" />
        <qor-invitation-forms
          [invitationClubData]="usedClub()?.club"
          [invitationStatusActionFn]="leave"
          [loginToNewAccountFn$]="loginToNewAccount"
          (goBack)="returnToPreviousStep()"
        />
      }
    </ion-content>
  `,
  styles: `
    qor-club-hero {
      --club-hero-logo-height: 72px;
    }

    .turned {
      rotate: 180deg;
    }
  `,
})
export class InvitationPageComponent {
  private readonly renderer = inject(Renderer2);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translations = inject(TranslocoService);
  private readonly location = inject(LocationService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly clubActions = inject(ClubActionsService);
  private readonly selector = inject(UserInClubSelectorService);
  private readonly actions = inject(ClubManagerActionsService);
  private readonly loginErrors = inject(AuthLoginErrorHandlerService);
  private readonly forms = viewChild(InvitationFormsComponent);

  protected readonly isIos = isIos();
  protected readonly pageId = MemberInvitationPageIds.invitationDetail;
  protected readonly clubLoadingFailedSignal = signal(false);

  /** Paired as soon as it is known, so that "My clubs" offers it whatever becomes of the invitation. */
  protected readonly usedClub = toSignal(
    inject(INVITATION_CLUB_DATA$).pipe(
      tap((club) => this.setClubColors(club)),
      switchMap((club) => this.storeUsedClub(club)),
      catchError((error: unknown) => {
        this.errorHandler.handleError(
          new DebugError('Failed to load club data for invitation.', { original_error: error }),
        );
        this.clubLoadingFailedSignal.set(true);
        return EMPTY;
      }),
    ),
    { initialValue: null },
  );

  protected readonly tryAgainButton: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/actions.try_again.val'),
    action: () => this.location.reloadPage(),
  };
  protected readonly clubLoadingFailedLink: ResultPageButton = {
    title$: this.translations.selectTranslate('modules.club_manager.pages/club_manager_index.val'),
    action: () => this.leave(),
  };

  /** The app starts anew without a login. */
  protected readonly leave = (): void => void this.selector.selectUserInClub(EMPTY_USER_IN_CLUB).subscribe();

  /** A success starts the app anew with the login. */
  protected readonly loginToNewAccount = (invitation: ConsumableInvitation, memberId: number): Observable<unknown> => {
    const usedClub = this.usedClub();
    if (!usedClub) return of(null);
    const { email, password } = invitation;
    return this.actions.loginUserInClub({ usedClub, loginData: { email, password }, memberId }).pipe(
      catchError((error: unknown) => {
        // "My clubs" asks for the code.
        if (!(error instanceof OtpConsumerMissingError)) this.loginErrors.handleAuthLoginError(error, email);
        return EMPTY;
      }),
    );
  };

  constructor() {
    stepBackByBackButton(() => this.returnToPreviousStep());
  }

  protected returnToPreviousStep(): void {
    if (!this.forms()?.returnToPreviousStep()) this.leave();
  }

  private setClubColors({ ui_settings }: Club): void {
    const { renderer, host: nativeElement } = this;
    applyClubTheme({ renderer, nativeElement, colorScheme: ui_settings?.color_scheme });
  }

  private storeUsedClub(club: Club): Observable<UsedClub> {
    const { id: clubId, uuid: clubUUID } = club;
    return this.usersInClubs
      .storeUsedClub$(createUsedClubFromEssentialData({ clubId, clubUUID, clubEssentialData: club }))
      .pipe(tap((usedClub) => this.clubActions.clubStored$.next(usedClub)));
  }
}

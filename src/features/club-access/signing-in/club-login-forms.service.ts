import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import {
  BehaviorSubject,
  EMPTY,
  type Observable,
  catchError,
  defer,
  finalize,
  map,
  of,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { clubApiEnvironment, clubPath } from '@core/http/club-protocol-request';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { DialogService } from '@core/platform/dialog.service';
import { DynamicFormsModule } from '@dynamic-forms/form/dynamic-forms.module';
import { ClubActionsService } from '@features/clubs/club-actions.service';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { SafelyDeactivatedFormsService } from '@forms/safe-deactivation/safely-deactivated-forms.service';
import { UserInClubPasswordsApiService } from '@session/club-gateway/user-in-club-passwords-api.service';
import { UserSessionsApiService } from '@session/club-gateway/user-sessions-api.service';
import { AuthLoginErrorHandlerService } from '@session/current-session/auth-login-error-handler.service';
import { clubIdentifiersOf } from '@session/records/club-reference';
import { isClubRegistrationOpen } from '@session/records/is-club-registration-open';
import { OtpLoginPayload } from '@session/records/otp-login-payload';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import type { StoredTokens } from '@session/records/stored-tokens';
import type { UsedClub } from '@session/records/used-club';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { ClubManagerActionsService, type LoginData } from '../club-manager-actions.service';
import { NO_ANSWER_HINT, whilePatient } from '../no-answer';
import { LoginToClubFormComponent } from './login-to-club-form.component';
import { LoginToClubViaOtpFormComponent } from './login-to-club-via-otp-form.component';
import { LostPasswordFormComponent, type LostPasswordValue } from './lost-password-form.component';
import { LostPasswordResultModalContentComponent } from './lost-password-result-modal-content.component';

export interface ClubForm {
  usedClub: UsedClub;
  /** Of the login that is to stand there again. */
  email?: string | null;
  /** Over which the dialogs are presented. */
  presentingElement?: HTMLElement;
}

export interface LostPasswordOutcome {
  isSuccess: boolean;
  failureMessage?: string | null;
}

/** The way from a known club to a login in it, with the side roads: one-time code, lost password, registration. */
@Injectable({ providedIn: 'root' })
export class ClubLoginFormsService {
  private readonly translations = inject(TranslocoService);
  private readonly modalForms = inject(ModalFormService);
  private readonly dialogs = inject(DialogService);
  private readonly actions = inject(ClubManagerActionsService);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesRegisterService);
  private readonly pageLeave = inject(PageLeaveService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly clubActions = inject(ClubActionsService);
  private readonly sessionsApi = inject(UserSessionsApiService);
  private readonly passwordsApi = inject(UserInClubPasswordsApiService);
  private readonly loginErrors = inject(AuthLoginErrorHandlerService);

  /** Pairs the club first: whoever gives up here finds it under "My clubs". A login starts the app anew. */
  openLoginToClubForm({ usedClub: found, email, presentingElement }: ClubForm): Observable<never> {
    return this.usersInClubs.storeUsedClub$(found).pipe(
      tap((usedClub) => this.clubActions.clubStored$.next(usedClub)),
      switchMap((usedClub) => this.openClubManager().then(() => ({ usedClub, presentingElement }))),
      switchMap((clubForm) =>
        this.modalForms.create$<LoginData, never>({
          modalTitle$: this.text('modules.auth/labels.login.val'),
          formComponent: { standaloneComponent: LoginToClubFormComponent },
          formComponentParams: {
            usedClub: clubForm.usedClub,
            knownEmail: email,
            lostPasswordFormOpener: (typed?: string | null) => this.openLostPasswordForm(clubForm, typed).subscribe(),
            registrationFormOpener: isClubRegistrationOpen(clubForm.usedClub)
              ? () => this.openRegistrationForm(clubForm).subscribe()
              : undefined,
          },
          buttons: [{ type: 'submit', label$: this.text('modules.auth/actions.login.val') }],
          useCustomLayout: true,
          presentingElement,
          afterSubmit$: (loginData) => this.logIn(clubForm, loginData),
        }),
      ),
    );
  }

  /**
   * Ends without a value when the user closes the form. The gateway takes a code once. When its answer gets lost, nobody knows
   * whether it has been taken, so the next one belongs to a login that begins anew.
   */
  openLoginToCLubViaOTPForm(
    { usedClub, presentingElement }: ClubForm,
    otpRequiredLoginResponse: OtpRequiredLoginResponse,
    beginAnew$: Observable<StoredTokens | OtpRequiredLoginResponse>,
  ): Observable<StoredTokens> {
    const begun$ = new BehaviorSubject(otpRequiredLoginResponse);
    let isOver = false;
    const sendCode = (begun: OtpRequiredLoginResponse, otp: string): Observable<StoredTokens> => {
      begun$.next(begun);
      const { authentication_code } = begun;
      return this.sessionsApi
        .createOTPUserTokens(clubIdentifiersOf(usedClub), new OtpLoginPayload({ authentication_code, otp }))
        .pipe(whilePatient(), tap({ error: (error) => (isOver = !(error instanceof ApiValidationError)) }));
    };
    return this.modalForms.create$<OtpLoginPayload, StoredTokens>({
      modalTitle$: this.text('modules.auth/labels.login.val'),
      formComponent: { standaloneComponent: LoginToClubViaOtpFormComponent },
      formComponentParams: { usedClub, otpRequiredLoginResponse },
      defaults$: begun$,
      buttons: [{ type: 'submit', label$: this.text('modules.auth/actions.login.val') }],
      useCustomLayout: true,
      presentingElement,
      afterSubmit$: ({ otp }) =>
        (isOver ? beginAnew$ : of(begun$.value)).pipe(
          switchMap((begun) => (begun instanceof OtpRequiredLoginResponse ? sendCode(begun, otp) : of(begun))),
          catchError((error: unknown) => this.tellLoginFailure(error)),
        ),
    });
  }

  /** Speaks when the outcome is shown, and ends without a value when the user closes the form. */
  openLostPasswordForm(clubForm: ClubForm, knownEmail?: string | null): Observable<void> {
    const { usedClub, presentingElement } = clubForm;
    return this.modalForms
      .create$<LostPasswordValue, LostPasswordOutcome>({
        modalTitle$: this.text('modules.auth.pages/lost_password.val'),
        formComponent: { standaloneComponent: LostPasswordFormComponent },
        formComponentParams: { usedClub, knownEmail },
        useCustomLayout: true,
        presentingElement,
        afterSubmit$: ({ email }) => this.requestPasswordLink(usedClub, email),
      })
      .pipe(switchMap((outcome) => this.openLostPasswordResultModal(clubForm, outcome)));
  }

  openLostPasswordResultModal(
    { usedClub, presentingElement }: ClubForm,
    outcome: LostPasswordOutcome,
  ): Observable<void> {
    return this.dialogs
      .openDialog({
        title$: this.text('modules.auth.pages/lost_password.val'),
        componentData: { standaloneComponent: LostPasswordResultModalContentComponent },
        componentParams: { usedClub, ...outcome },
        presentingElement,
      })
      .pipe(
        take(1),
        map(() => undefined),
      );
  }

  /**
   * Speaks when the dialog is gone. Its requests go to the club, though nobody is signed in there. The form is long: it
   * asks before it is left.
   */
  openRegistrationForm({ usedClub, presentingElement }: ClubForm): Observable<void> {
    const { clubId, clubUUID, environmentType } = clubIdentifiersOf(usedClub);
    const environment$ = of(clubApiEnvironment(clubPath(clubId, clubUUID), environmentType));
    const parentInjector = Injector.create({
      providers: [SafelyDeactivatedFormsService, { provide: API_ENVIRONMENT, useValue: environment$ }],
      parent: this.injector,
    });
    const forms = parentInjector.get(SafelyDeactivatedFormsService);
    const stopWatching = this.pageLeave.watch(forms);
    const mayLeave$ = defer(() => (forms.canDeactivate() ? of(undefined) : this.pageLeave.confirm()));
    return defer(() => import('./register-to-club-form.component')).pipe(
      whileOnSamePage(this.router),
      switchMap(({ RegisterToClubFormComponent }) =>
        this.dialogs.openDialog({
          title$: this.text('modules.members.pages/public_new_registration.val'),
          componentData: {
            component: RegisterToClubFormComponent,
            module: DynamicFormsModule,
            parentInjector,
          },
          componentParams: { usedClub },
          useCustomLayout: true,
          presentingElement,
          isCloseAllowed$: mayLeave$.pipe(map(() => true)),
        }),
      ),
      switchMap(({ afterClose$ }) => afterClose$),
      take(1),
      map(() => undefined),
      finalize(stopWatching),
    );
  }

  private text(key: string): Observable<string> {
    return this.translations.selectTranslate<string>(key);
  }

  /** In place of the first page of a phone without clubs, to which no way leads back any more. */
  private async openClubManager(): Promise<void> {
    const path = this.pages.getRawPage(ClubManagerPageIds.index)?.absolutePath;
    if (path && this.router.url !== path) await this.router.navigateByUrl(path, { replaceUrl: true });
  }

  private logIn(clubForm: ClubForm, loginData: LoginData): Observable<never> {
    const { usedClub } = clubForm;
    const { email, password } = loginData;
    const beginAnew$ = defer(() =>
      this.sessionsApi.createUserInClubSession(clubIdentifiersOf(usedClub), email, password),
    ).pipe(whilePatient());
    const OTPConsumer$ = (answer: OtpRequiredLoginResponse) =>
      this.openLoginToCLubViaOTPForm(clubForm, answer, beginAnew$);
    return this.actions
      .loginUserInClub({ usedClub, loginData, OTPConsumer$ })
      .pipe(catchError((error: unknown) => this.tellLoginFailure(error, email)));
  }

  /** The form stays open for another try. */
  private tellLoginFailure(error: unknown, email?: string): Observable<never> {
    // The form shows the gateway's word at its field.
    if (error instanceof ApiValidationError) throw error;
    this.loginErrors.handleAuthLoginError(error, email);
    return EMPTY;
  }

  private requestPasswordLink(usedClub: UsedClub, email: string): Observable<LostPasswordOutcome> {
    return this.passwordsApi.requestResetPasswordLink(usedClub, email).pipe(
      whilePatient(),
      map(() => ({ isSuccess: true })),
      catchError((error: unknown) => of({ isSuccess: false, failureMessage: this.whyNoLink(error) })),
    );
  }

  /** Only a refusal as too early means that a link is in the inbox. */
  private whyNoLink(error: unknown): string | null {
    if (error instanceof HttpErrorResponse && error.status === HttpStatusCode.Locked)
      return this.translations.translate('modules.auth/hints.password_reset_sent_failed_for_member.val');
    return gatewayMessageOf(error) ?? (isWithoutAnswer(error) ? this.translations.translate(NO_ANSWER_HINT) : null);
  }
}

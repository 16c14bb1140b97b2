import { Component, computed, effect, inject, input, output, signal, viewChild } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, Subject, catchError, combineLatest, finalize, switchMap } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { settled } from '@core/http/settled';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { Club } from '@core/records/club';
import { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { type EmailValue, InvitationEmailFormComponent } from './forms/invitation-email-form.component';
import {
  type ExistingAccountValue,
  InvitationExistingAccountFormComponent,
} from './forms/invitation-existing-account-form.component';
import {
  InvitationNewAccountFormComponent,
  type NewAccountValue,
  type PersonName,
} from './forms/invitation-new-account-form.component';
import { InvitationPinFormComponent, type PinValue } from './forms/invitation-pin-form.component';
import type { InvitationStepFormComponent } from './forms/invitation-step-form.component';
import { InvitationFlowService, InvitationStep } from './invitation-flow.service';
import { INVITATION_STATUSES } from './invitation-status';
import type { ConsumableInvitation } from './records/consumable-invitation';
import { InvitationType } from './records/invitation-type';
import type { UnlockedMemberInvitation } from './records/unlocked-member-invitation';

const COMPLETE_PIN = /^\d{4}$/;

/** The steps from an invitation to an account, or why there are none. */
@Component({
  selector: 'qor-invitation-forms',
  imports: [
    FormSkeletonComponent,
    InvitationEmailFormComponent,
    InvitationExistingAccountFormComponent,
    InvitationNewAccountFormComponent,
    InvitationPinFormComponent,
    ResultPageComponent,
    TranslocoPipe,
  ],
  providers: [InvitationFlowService],
  template: `
    @if (flow.invitationStatusSignal(); as status) {
      <qor-result-page
        [illustration]="status.illustration"
        [title]="status.message || (status.title ?? 'shared/labels.fail.val' | transloco)"
        [subTitle]="status.subTitle | transloco"
        [links]="[statusLink()]"
      />
    } @else if (showSkeletonSignal()) {
      <qor-form-skeleton [controlCount]="5" />
    } @else {
      @let invitation = flow.unlockedInvitation();
      @let validation = flow.consumableInvitationValidationSignal();
      <div class="step">
        @if (!invitation) {
          <qor-invitation-pin-form [pin]="flow.unansweredPin()" (formSubmit)="handlePinCodeFormSubmit($event)" #form />
        } @else if (flow.activeStepSignal() === steps.email) {
          <qor-invitation-email-form
            [ageSettings]="{ memberAge: invitation.member.age, clubDataCheckAge: dataCheckAge() }"
            [defaults]="{ email: invitation.email, type: invitation.type }"
            (formSubmit)="handleEmailFormSubmit($event)"
            #form
          />
        } @else if (flow.isNewAccount()) {
          <qor-invitation-new-account-form
            [invitationType]="validation?.type"
            [name]="newAccountName()"
            (formSubmit)="consumeInvitation($event)"
            (goBack)="goBack.emit()"
            #form
          />
        } @else {
          <qor-invitation-existing-account-form
            [email]="validation?.email"
            [name]="{ firstName: invitation.member.first_name, lastName: invitation.member.last_name }"
            (formSubmit)="consumeExistingUserInvitation(invitation, $event)"
            (goBack)="goBack.emit()"
            #form
          />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .step {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      max-width: 30rem;
      margin-inline: auto;
      padding: var(--qor-space-5) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class InvitationFormsComponent {
  private readonly translations = inject(TranslocoService);
  private readonly form = viewChild<InvitationStepFormComponent<unknown>>('form');
  /** The request of the step that was submitted last. */
  private readonly request$ = new Subject<Observable<unknown>>();
  private token: string | null = null;

  protected readonly flow = inject(InvitationFlowService);
  protected readonly steps = InvitationStep;

  readonly invitationClubData = input<Club | null>();
  /** Signs in with the new account; ends when that has failed and has been told. */
  readonly loginToNewAccountFn$ =
    input.required<(invitation: ConsumableInvitation, memberId: number) => Observable<unknown>>();
  /** Leaves the invitation. */
  readonly invitationStatusActionFn = input.required<() => void>();

  readonly goBack = output();

  /** While the PIN of the link is being tried. */
  protected readonly showSkeletonSignal = signal(false);
  protected readonly dataCheckAge = computed(() => this.invitationClubData()?.configuration?.data_check_age);
  protected readonly newAccountName = computed((): PersonName => {
    const invitation = this.flow.unlockedInvitation();
    const { type } = this.flow.consumableInvitationValidationSignal() ?? {};
    // The club knows the member; who has taken a common invitation for them it doesn't know.
    const isStranger = type === InvitationType.Representative && !invitation?.type;
    return !invitation || isStranger ? {} : getInvitationMemberName(invitation);
  });
  protected readonly statusLink = computed((): ResultPageButton => {
    const status = this.flow.invitationStatusSignal();
    const isExpired = status?.actionLabel === INVITATION_STATUSES.tokenExpired.actionLabel;
    return {
      title$: this.translations.selectTranslate(status?.actionLabel ?? ''),
      action: () => (isExpired ? this.renewExpiredInvitation() : this.invitationStatusActionFn()()),
    };
  });

  constructor() {
    this.request$
      .pipe(
        switchMap((request$) =>
          request$.pipe(
            catchError((error: unknown) => this.showInvalidFields(error)),
            finalize(() => {
              this.form()?.stopLoading();
              this.showSkeletonSignal.set(false);
            }),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.watchLink();
    const page = inject(IonContent, { optional: true });
    // Each step begins at its top.
    effect(() => void (this.flow.activeStepSignal() && page?.scrollToTop()));
  }

  handlePinCodeFormSubmit({ pin_code }: PinValue): void {
    if (this.token) this.request$.next(this.flow.unlock(this.token, pin_code));
  }

  handleEmailFormSubmit(value: EmailValue): void {
    this.request$.next(this.flow.verify(value));
  }

  /** The account has a name of its own, so an invitation without one will do. */
  consumeExistingUserInvitation(invitation: UnlockedMemberInvitation, { password }: ExistingAccountValue): void {
    const { firstName, lastName } = getInvitationMemberName(invitation);
    this.consumeInvitation({ first_name: firstName ?? undefined, last_name: lastName ?? undefined, password });
  }

  /** The account stands then; whether the login works or not, there is nothing left to do here. */
  consumeInvitation(values: Partial<NewAccountValue>): void {
    const memberId = this.flow.unlockedInvitation()?.member.id ?? 0;
    this.request$.next(
      this.flow.consume(values).pipe(
        switchMap((invitation) => settled(this.loginToNewAccountFn$()(invitation, memberId))),
        switchMap(async () => this.invitationStatusActionFn()()),
      ),
    );
  }

  renewExpiredInvitation(): void {
    this.request$.next(this.flow.renewExpiredInvitation());
  }

  /** False when there is none to return to. */
  returnToPreviousStep(): boolean {
    return this.flow.returnToPreviousStep();
  }

  /** A PIN that came with the link has no form yet. */
  private showInvalidFields(error: unknown): Observable<never> {
    if (!(error instanceof ApiValidationError)) throw error;
    const { invalidFields } = error;
    this.form()?.parseApiValidationErrors({
      invalidFields,
      globalErrorsVisibility: GlobalErrorsVisibility.onlyUnknown,
    });
    return EMPTY;
  }

  /** The link holds the token, and mostly the PIN, too. */
  private watchLink(): void {
    const { paramMap, queryParamMap } = inject(ActivatedRoute);
    combineLatest([paramMap, queryParamMap])
      .pipe(takeUntilDestroyed())
      .subscribe(([path, query]) => {
        const token = path.get('token');
        const pin = query.get('pin') ?? '';
        if (!token) return;
        this.token = token;
        if (!COMPLETE_PIN.test(pin)) return;
        this.showSkeletonSignal.set(true);
        this.request$.next(this.flow.unlock(token, pin));
      });
  }
}

/** Of the representative, if the invitation is for one. */
function getInvitationMemberName({ member, member_representative }: UnlockedMemberInvitation): PersonName {
  const { first_name: firstName, last_name: lastName } = member_representative ?? member;
  return { firstName, lastName };
}

import { Component, effect, input, output } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { validateTogether } from '@forms/validation/validate-together';
import { TitleComponent } from '@kit/title/title.component';
import { InvitationType } from '../records/invitation-type';
import { InvitationFormEndComponent } from './invitation-form-end.component';
import { InvitationStepFormComponent } from './invitation-step-form.component';

export interface NewAccountValue {
  first_name: string;
  last_name: string;
  password: string;
  password_confirmation: string;
}

export interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

const SHORTEST_PASSWORD = 6;

/** The name and password of a new account. */
@Component({
  selector: 'qor-invitation-new-account-form',
  imports: [
    InvitationFormEndComponent,
    PasswordControlShellComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TitleComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-title [isBold]="true" [level]="2">{{
        'modules.members/invitations.labels.user_account_by_type.title' | transloco: { type: invitationType() }
      }}</qor-title>
      <qor-text-control
        autoComplete="given-name"
        formControlName="first_name"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="'shared/labels.first_name.val' | transloco"
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); lastName.focus()"
      />
      <qor-text-control
        autoComplete="family-name"
        formControlName="last_name"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="'shared/labels.last_name.val' | transloco"
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); password.focus()"
        #lastName
      />
      <qor-password-control
        autoComplete="new-password"
        formControlName="password"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="'modules.users/labels.password.val' | transloco"
        [labelOnTop]="true"
        [showStrengthIndicator]="true"
        (keydown.enter)="$event.preventDefault(); confirmation.focus()"
        #password
      />
      <qor-password-control
        autoComplete="new-password"
        formControlName="password_confirmation"
        inputSize="large"
        mobileKeyboardEnterKeyType="done"
        [label]="'modules.users/labels.password_confirmation.val' | transloco"
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); submitForm()"
        #confirmation
      />
      <qor-invitation-form-end
        [canGoBack]="isBrowser"
        [isLoading]="isLoadingSignal()"
        [label]="'shared/actions.submit.val' | transloco"
        (goBack)="goBack.emit()"
      />
    </form>
  `,
})
export class InvitationNewAccountFormComponent extends InvitationStepFormComponent<NewAccountValue> {
  readonly name = input<PersonName | null>();
  /** A member's name is the one that the club knows; a representative gives their own. */
  readonly invitationType = input<InvitationType | null>();

  readonly goBack = output();

  readonly form = this.formBuilder.group({
    first_name: [null as string | null, Validators.required],
    last_name: [null as string | null, Validators.required],
    password: [null as string | null, [Validators.minLength(SHORTEST_PASSWORD), Validators.required]],
    password_confirmation: [null as string | null, [FormValidators.match('password'), Validators.required]],
  });

  constructor() {
    super();
    effect(() => {
      const { firstName = null, lastName = null } = this.name() ?? {};
      this.form.patchValue({ first_name: firstName, last_name: lastName });
    });
    effect(() => {
      const { first_name, last_name } = this.form.controls;
      const isLocked = this.invitationType() === InvitationType.User;
      for (const control of [first_name, last_name]) control[isLocked ? 'disable' : 'enable']();
    });
    const { password, password_confirmation } = this.form.controls;
    validateTogether(password, password_confirmation).pipe(takeUntilDestroyed()).subscribe();
  }
}

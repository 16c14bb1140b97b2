import { Component, effect, input, output } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { HintComponent } from '@kit/hint/hint.component';
import { TitleComponent } from '@kit/title/title.component';
import type { PersonName } from './invitation-new-account-form.component';
import { InvitationFormEndComponent } from './invitation-form-end.component';
import { InvitationStepFormComponent } from './invitation-step-form.component';

export interface ExistingAccountValue {
  password: string;
}

/** Proves that the account of the address is the invited person's own. */
@Component({
  selector: 'qor-invitation-existing-account-form',
  imports: [
    HintComponent,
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
        'modules.members/invitations.labels.user_already_exist.title' | transloco
      }}</qor-title>
      @if (name(); as name) {
        <qor-hint
          [text]="
            'modules.members/invitations.labels.user_already_exist.desc'
              | transloco: { firstName: name.firstName, lastName: name.lastName }
          "
        />
      }
      <qor-text-control
        autoCapitalize="off"
        autoComplete="email"
        controlType="email"
        formControlName="email"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="'shared/labels.email.val' | transloco"
        [labelOnTop]="true"
        [placeholder]="'shared/labels.login_email.desc' | transloco"
        (keydown.enter)="$event.preventDefault(); password.focus()"
      />
      <qor-password-control
        autoComplete="current-password"
        formControlName="password"
        inputSize="large"
        mobileKeyboardEnterKeyType="done"
        [label]="'shared/labels.password.val' | transloco"
        [labelOnTop]="true"
        [placeholder]="'shared/labels.login_password.desc' | transloco"
        (keydown.enter)="$event.preventDefault(); submitForm()"
        #password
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
export class InvitationExistingAccountFormComponent extends InvitationStepFormComponent<ExistingAccountValue> {
  readonly name = input<PersonName | null>();
  readonly email = input<string | null>();

  readonly goBack = output();

  readonly form = this.formBuilder.group({
    email: [{ value: null as string | null, disabled: true }],
    password: [null as string | null, Validators.required],
  });

  constructor() {
    super();
    effect(() => this.form.patchValue({ email: this.email() ?? null }));
  }

  /** The address has been verified, so only the password counts. */
  protected override readValue(): ExistingAccountValue {
    return { password: this.form.value.password ?? '' };
  }
}

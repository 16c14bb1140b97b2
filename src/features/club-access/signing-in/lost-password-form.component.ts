import { Component, type OnInit, input } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubHeroComponent } from '@features/clubs/club-hero/club-hero.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { ButtonComponent } from '@kit/button/button.component';
import { BaseBrandedClubManagerModalFormComponent } from './base-branded-club-manager-modal-form.component';

export interface LostPasswordValue {
  email: string;
}

/** Asks where to send the link for a new password. */
@Component({
  selector: 'qor-lost-password-form',
  imports: [ButtonComponent, ClubHeroComponent, ReactiveFormsModule, TextControlShellComponent, TranslocoPipe],
  template: `
    <qor-club-hero
      [club]="usedClub().club"
      [environmentType]="usedClub().apiEnvironment.environmentType"
      [helpText]="'modules.auth.pages/lost_password.desc' | transloco"
    />
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control
        autoCapitalize="off"
        autoComplete="email"
        controlType="email"
        formControlName="email"
        mobileKeyboardEnterKeyType="done"
        [hideRequiredAsterisk]="true"
        [label]="'shared/labels.email.val' | transloco"
        [placeholder]="'shared/labels.login_email.desc' | transloco"
        (keydown.enter)="$event.preventDefault(); submitForm()"
      />
      <qor-button type="submit" [isLoading]="isLoading()">{{ 'shared/actions.confirm.val' | transloco }}</qor-button>
    </form>
  `,
  styleUrl: './club-form.scss',
})
export class LostPasswordFormComponent
  extends BaseBrandedClubManagerModalFormComponent<LostPasswordValue>
  implements OnInit
{
  /** What the login form already knows. */
  readonly knownEmail = input<string | null>();

  readonly form = this.formBuilder.group({
    email: [null as string | null, [Validators.required, FormValidators.emailTrimmable]],
  });

  ngOnInit(): void {
    this.form.setValue({ email: this.knownEmail() ?? null });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue() as LostPasswordValue);
  }
}

import { Component, input, linkedSignal } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubHeroComponent } from '@features/clubs/club-hero/club-hero.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import type { ParseApiValidationErrorsOptions } from '@forms/form-base/base-form.component';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';
import { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import { ButtonComponent } from '@kit/button/button.component';
import { OtpLoginPayload } from '@session/records/otp-login-payload';
import type { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import { BaseBrandedClubManagerModalFormComponent } from './base-branded-club-manager-modal-form.component';

/** The second step of a login that asks for a one-time code. */
@Component({
  selector: 'qor-login-to-club-via-otp-form',
  imports: [
    ButtonComponent,
    ClubHeroComponent,
    FormErrorsComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-club-hero
      [class.small]="begun().provisioning_qr_code"
      [club]="usedClub().club"
      [environmentType]="usedClub().apiEnvironment.environmentType"
    />
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      @if (begun().provisioning_qr_code; as code) {
        <a class="qr-code" [href]="code.data"><img alt="OTP QR code" [src]="code.content" /></a>
      }
      <qor-text-control
        autoCapitalize="off"
        autoComplete="one-time-code"
        formControlName="otp"
        mobileKeyboardEnterKeyType="done"
        [hideRequiredAsterisk]="true"
        [label]="'modules.auth/labels.otp.val' | transloco"
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); submitForm()"
      />
      <qor-form-errors />
      <qor-button type="submit" [isLoading]="isLoading()">{{
        'modules.auth/actions.login.val' | transloco
      }}</qor-button>
    </form>
  `,
  styleUrl: './club-form.scss',
  styles: `
    /* Leaves the code and the field on one screen. */
    .small {
      --club-hero-logo-height: 64px;
    }

    .qr-code {
      justify-self: center;
      padding: var(--qor-space-3);
      border-radius: var(--qor-radius-l);
      /* Cameras need the light border, also in the dark. */
      background: #fff;
    }

    img {
      display: block;
      width: min(240px, 60vw);
    }
  `,
})
export class LoginToClubViaOtpFormComponent extends BaseBrandedClubManagerModalFormComponent<OtpLoginPayload> {
  readonly otpRequiredLoginResponse = input.required<OtpRequiredLoginResponse>();
  /** The login that the code finishes. One that has begun anew may come with another picture. */
  protected readonly begun = linkedSignal(this.otpRequiredLoginResponse);

  /** E-mail and password have been accepted, so whatever is refused here is the code. */
  override readonly validatorFieldsMap = { email: 'otp' };

  readonly form = this.formBuilder.group({ otp: [null as string | null, Validators.required] });

  setDefaults(begun: OtpRequiredLoginResponse): void {
    this.begun.set(begun);
  }

  override parseApiValidationErrors(options: ParseApiValidationErrorsOptions): void {
    super.parseApiValidationErrors({ ...options, globalErrorsVisibility: GlobalErrorsVisibility.onlyUnknown });
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { authentication_code } = this.begun();
    this.emitValue(new OtpLoginPayload({ authentication_code, otp: this.form.value.otp }));
  }
}

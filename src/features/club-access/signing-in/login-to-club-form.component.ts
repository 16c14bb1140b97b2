import { Component, type OnInit, input, viewChild } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { debounceTime, filter, pairwise, startWith, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ClubHeroComponent } from '@features/clubs/club-hero/club-hero.component';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { ButtonComponent } from '@kit/button/button.component';
import { LinkComponent } from '@kit/link/link.component';
import type { LoginData } from '../club-manager-actions.service';
import { BaseBrandedClubManagerModalFormComponent } from './base-branded-club-manager-modal-form.component';

/** E-mail and password for one club. */
@Component({
  selector: 'qor-login-to-club-form',
  imports: [
    ButtonComponent,
    ClubHeroComponent,
    LinkComponent,
    PasswordControlShellComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-club-hero [club]="usedClub().club" [environmentType]="usedClub().apiEnvironment.environmentType" />
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control
        autoCapitalize="off"
        autoComplete="email"
        controlType="email"
        formControlName="email"
        mobileKeyboardEnterKeyType="next"
        [hideRequiredAsterisk]="true"
        [label]="'shared/labels.email.val' | transloco"
        [placeholder]="'shared/labels.login_email.desc' | transloco"
        (keydown.enter)="$event.preventDefault(); password.focus()"
        #email
      />
      <qor-password-control
        autoComplete="current-password"
        formControlName="password"
        mobileKeyboardEnterKeyType="done"
        [hideRequiredAsterisk]="true"
        [label]="'shared/labels.password.val' | transloco"
        [placeholder]="'shared/labels.login_password.desc' | transloco"
        (keydown.enter)="$event.preventDefault(); submitForm()"
        #password
      />
      <qor-button type="submit" [isLoading]="isLoading()">{{
        'modules.auth/actions.login.val' | transloco
      }}</qor-button>
      <div class="links">
        @if (lostPasswordFormOpener(); as openLostPasswordForm) {
          <qor-link [useClubColors]="true" (click)="openLostPasswordForm(form.value.email)">{{
            'modules.auth.pages/lost_password.title' | transloco
          }}</qor-link>
        }
        @if (registrationFormOpener(); as openRegistrationForm) {
          <qor-link [useClubColors]="true" (click)="openRegistrationForm()">{{
            'modules.members.pages/public_new_registration.val' | transloco
          }}</qor-link>
        }
      </div>
    </form>
  `,
  styleUrl: './club-form.scss',
})
export class LoginToClubFormComponent extends BaseBrandedClubManagerModalFormComponent<LoginData> implements OnInit {
  readonly knownEmail = input<string | null>();
  /** Gets the address typed so far. */
  readonly lostPasswordFormOpener = input<(email?: string | null) => void>();
  readonly registrationFormOpener = input<() => void>();

  private readonly email = viewChild.required<TextControlShellComponent>('email');
  private readonly password = viewChild.required<PasswordControlShellComponent>('password');

  readonly form = this.formBuilder.group({
    email: [null as string | null, [Validators.required, FormValidators.emailTrimmable]],
    password: [null as string | null, Validators.required],
  });

  constructor() {
    super();
    this.watchAutofill();
  }

  /** Silently: no password manager has filled it in. */
  ngOnInit(): void {
    this.form.patchValue({ email: this.knownEmail() ?? null }, { emitEvent: false });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue() as LoginData);
  }

  /** A password manager fills both fields at once, but not every one tells the form of both. */
  private watchAutofill(): void {
    this.form.valueChanges
      .pipe(
        startWith(this.form.value),
        debounceTime(0),
        pairwise(),
        filter(([previous, next]) =>
          (['email', 'password'] as const).some((key) => isFilled(previous[key], next[key])),
        ),
        switchMap(() => this.readFields()),
        takeUntilDestroyed(),
      )
      .subscribe((filled) => {
        const { email, password } = this.form.value;
        if (filled.email !== email || filled.password !== password) this.form.setValue(filled);
      });
  }

  /** The fields keep the focus: a phone's keyboard that suggests whole words looks just like a password manager. */
  private async readFields() {
    const controls = [this.email(), this.password()];
    const [email, password] = await Promise.all(controls.map((control) => control.getNativeInputElement()));
    return { email: email?.value ?? null, password: password?.value ?? null };
  }
}

/** More than a key press. */
function isFilled(previous: string | null | undefined, next: string | null | undefined): boolean {
  return Math.abs((next?.length ?? 0) - (previous?.length ?? 0)) > 1;
}

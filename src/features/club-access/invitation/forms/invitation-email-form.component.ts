import { Component, computed, effect, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { HintComponent } from '@kit/hint/hint.component';
import { TitleComponent } from '@kit/title/title.component';
import { InvitationType } from '../records/invitation-type';
import { InvitationFormEndComponent } from './invitation-form-end.component';
import { InvitationStepFormComponent } from './invitation-step-form.component';

export interface EmailValue {
  email: string;
  type: InvitationType;
}

export interface AgeSettings {
  memberAge?: number | null;
  /** Under this age a representative looks after the member's data; 0 or nothing when the club has no such rule. */
  clubDataCheckAge?: number | null;
}

/** With which address, and for whom, the account will be. */
@Component({
  selector: 'qor-invitation-email-form',
  imports: [
    AlertComponent,
    ButtonComponent,
    HintComponent,
    InvitationFormEndComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TitleComponent,
    TranslocoPipe,
  ],
  template: `
    @let isForMember = type() === types.User;
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-title [isBold]="true" [level]="2">{{
        isCommonInvitation()
          ? ('modules.members/invitations.labels.create_user_account.title' | transloco)
          : ('modules.members/invitations.labels.user_account_by_type.title' | transloco: { type: type() })
      }}</qor-title>
      <qor-hint
        [text]="
          isCommonInvitation() && dataCheckAge()
            ? ('modules.members/invitations.hints.select_user_account_type.val'
              | transloco: { dataCheckAge: dataCheckAge() })
            : isForMember
              ? ('modules.members/invitations.hints.set_user_email.val' | transloco)
              : ('modules.members/invitations.hints.set_user_email_for_only_representative.val' | transloco)
        "
      />
      @if (isCommonInvitation()) {
        <div class="types">
          <qor-button
            [attr.aria-pressed]="isForMember"
            [fill]="isForMember ? 'color' : 'outline'"
            (click)="handleTypeButtonClick(types.User)"
            >{{ 'modules.users/invitations.labels.for_member.val' | transloco }}</qor-button
          >
          <qor-button
            [attr.aria-pressed]="!isForMember"
            [fill]="isForMember ? 'outline' : 'color'"
            (click)="handleTypeButtonClick(types.Representative)"
            >{{ 'modules.users/invitations.labels.for_representative.val' | transloco }}</qor-button
          >
        </div>
        <p>
          {{
            (isForMember
              ? 'modules.members/invitations.hints.set_user_email_for_member.val'
              : 'modules.members/invitations.hints.set_user_email_for_representative.val'
            ) | transloco
          }}
        </p>
      }
      <qor-text-control
        autoCapitalize="off"
        autoComplete="email"
        controlType="email"
        formControlName="email"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="
          (isForMember
            ? 'modules.members/invitations.labels.member_email.val'
            : 'modules.members/invitations.labels.representative_email.val'
          ) | transloco
        "
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); submitForm()"
      />
      @if (isForMember && isMemberRepresentable()) {
        <qor-alert
          qorAtom="warning"
          [content]="
            'modules.members/invitations.hints.member_under_form_age.desc' | transloco: { age: dataCheckAge() }
          "
          [heading]="
            'modules.members/invitations.hints.member_under_form_age.title' | transloco: { age: dataCheckAge() }
          "
        />
      }
      <qor-invitation-form-end [isLoading]="isLoadingSignal()" [label]="'shared/actions.continue.val' | transloco" />
    </form>
  `,
  styles: `
    .types {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(15rem, 100%), 1fr));
      gap: var(--qor-space-2);
    }

    p {
      margin: 0;
    }
  `,
})
export class InvitationEmailFormComponent extends InvitationStepFormComponent<EmailValue> {
  /** What the invitation says. */
  readonly defaults = input<{ email?: string | null; type?: InvitationType | null } | null>(null);
  readonly ageSettings = input<AgeSettings | null>(null);

  readonly form = this.formBuilder.group({
    email: [null as string | null, [FormValidators.email, Validators.required]],
    type: [InvitationType.User, Validators.required],
  });

  protected readonly types = InvitationType;
  protected readonly type = toSignal(this.form.controls.type.valueChanges, { initialValue: InvitationType.User });
  /** The invited person decides for whom the account is. */
  protected readonly isCommonInvitation = computed(() => !this.defaults()?.type);
  protected readonly dataCheckAge = computed(() => this.ageSettings()?.clubDataCheckAge ?? null);
  protected readonly isMemberRepresentable = computed(() => {
    const { memberAge, clubDataCheckAge } = this.ageSettings() ?? {};
    return !!clubDataCheckAge && typeof memberAge === 'number' && memberAge < clubDataCheckAge;
  });

  constructor() {
    super();
    effect(() => this.applyDefaults());
  }

  handleTypeButtonClick(type: InvitationType | null): void {
    this.form.controls.type.setValue(type);
  }

  private applyDefaults(): void {
    const { email, type } = this.defaults() ?? {};
    const preset = type ?? (this.isMemberRepresentable() ? InvitationType.Representative : null);
    if (email) this.form.controls.email.setValue(email);
    if (preset) this.form.controls.type.setValue(preset);
  }
}

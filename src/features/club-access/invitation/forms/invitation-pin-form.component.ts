import { Component, effect, input } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { HintComponent } from '@kit/hint/hint.component';
import { TitleComponent } from '@kit/title/title.component';
import { InvitationFormEndComponent } from './invitation-form-end.component';
import { InvitationStepFormComponent } from './invitation-step-form.component';

const LENGTH = 4;

export interface PinValue {
  pin_code: string;
}

/** The code that came with the invitation, when its link doesn't hold it. */
@Component({
  selector: 'qor-invitation-pin-form',
  imports: [
    HintComponent,
    InvitationFormEndComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TitleComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-title [isBold]="true" [level]="2">{{ 'modules.auth.pages/member_invitation.val' | transloco }}</qor-title>
      <qor-hint [text]="'modules.members/invitations.labels.pin_code.desc' | transloco" />
      <qor-text-control
        autoComplete="one-time-code"
        controlType="number"
        formControlName="pin_code"
        inputSize="large"
        mobileKeyboardEnterKeyType="next"
        [label]="'modules.members/invitations.labels.pin_code.val' | transloco"
        [labelOnTop]="true"
        (keydown.enter)="$event.preventDefault(); submitForm()"
      />
      <qor-invitation-form-end [isLoading]="isLoadingSignal()" [label]="'shared/actions.continue.val' | transloco" />
    </form>
  `,
})
export class InvitationPinFormComponent extends InvitationStepFormComponent<PinValue> {
  readonly pin = input<string | null>(null);

  readonly form = this.formBuilder.group({
    pin_code: [
      null as string | null,
      [Validators.minLength(LENGTH), Validators.maxLength(LENGTH), Validators.required],
    ],
  });

  constructor() {
    super();
    effect(() => {
      const pin = this.pin();
      if (pin) this.form.setValue({ pin_code: pin });
    });
  }
}

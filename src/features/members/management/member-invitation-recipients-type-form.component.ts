import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AuthService } from '@session/auth.service';

/** The values of the gateway's "member_invitation_recipients_type". */
const Recipients = { automatic: 0, members: 1, membersAndRepresentatives: 2, representatives: 3 } as const;

/** Whom the invitations of several members reach. */
@Component({
  selector: 'qor-member-invitation-recipients-type-form',
  imports: [EnumeratorControlComponent, FormsUiModule, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      @let help = helpText();
      <qor-enumerator-control
        enumeratorType="number"
        formControlName="member_invitation_recipients_type"
        [enumerator]="enumerator"
        [helpText]="help.key | transloco: help.ages"
        [label]="'modules.members/bulk_invitations.labels.recipients_type.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
})
export class MemberInvitationRecipientsTypeFormComponent extends BaseFormComponent<number> {
  readonly form = this.formBuilder.group({
    member_invitation_recipients_type: [Recipients.automatic as number | null, Validators.required],
  });

  protected readonly enumerator = EnumeratorName.member_invitation_recipients_type;
  private readonly session = toSignal(inject(AuthService).currentSession$);
  private readonly recipients = toSignal(this.form.controls.member_invitation_recipients_type.valueChanges, {
    initialValue: Recipients.automatic,
  });

  protected readonly helpText = computed(() => {
    const configuration = this.session()?.club?.configuration;
    const deciding_age = configuration?.deciding_age ?? null;
    const data_check_age = configuration?.data_check_age ?? deciding_age;
    switch (this.recipients()) {
      case Recipients.members:
        return { key: 'modules.members/bulk_invitations.labels.members_only.desc', ages: { deciding_age } };
      case Recipients.membersAndRepresentatives:
        return {
          key: 'modules.members/bulk_invitations.labels.members_and_representatives.desc',
          ages: { deciding_age, data_check_age },
        };
      case Recipients.representatives:
        return { key: 'modules.members/bulk_invitations.labels.representatives_only.desc', ages: { data_check_age } };
      default:
        return { key: 'modules.members/bulk_invitations.labels.default.desc', ages: { deciding_age } };
    }
  });

  submitForm(): void {
    this.validateForm();
    const recipients = this.form.value.member_invitation_recipients_type;
    if (this.form.valid && typeof recipients === 'number') this.emitValue(recipients);
  }
}

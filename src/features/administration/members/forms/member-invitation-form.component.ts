import { Component, DestroyRef, ErrorHandler, type OnInit, inject, input, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MemberInvitationStatusComponent } from '@features/members/badges/member-invitation-status.component';
import type { MemberInvitation } from '@features/members/records/member-invitation';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';

/** Where an invitation goes, and where earlier ones went. */
@Component({
  selector: 'qor-member-invitation-form',
  imports: [FormsUiModule, MemberInvitationStatusComponent, TextControlShellComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control
        formControlName="invitation_email"
        type="email"
        [label]="'shared/labels.email.val' | transloco"
        [labelOnTop]="true"
      />
      @for (invitation of invitations(); track invitation.id) {
        <qor-member-invitation-status [memberInvitation]="invitation" />
      }
      <qor-form-errors />
    </form>
  `,
})
export class MemberInvitationFormComponent extends BaseFormComponent<string> implements OnInit {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly destroy = inject(DestroyRef);

  readonly getExistingMemberInvitations$ = input<(() => Observable<readonly MemberInvitation[]>) | null>(null);

  readonly form = this.formBuilder.group({ invitation_email: [null as string | null, Validators.required] });
  override readonly validatorFieldsMap = { email: 'invitation_email' };

  protected readonly invitations = signal<readonly MemberInvitation[]>([]);

  ngOnInit(): void {
    this.getExistingMemberInvitations$()?.()
      .pipe(takeUntilDestroyed({ destroyRef: this.destroy }))
      .subscribe({
        next: (invitations) => this.invitations.set(invitations),
        error: (error: unknown) => this.errorHandler.handleError(error),
      });
  }

  setDefaults(email: string): void {
    this.form.setValue({ invitation_email: email });
  }

  submitForm(): void {
    this.validateForm();
    const { invitation_email: email } = this.form.value;
    if (this.form.valid && email) this.emitValue(email);
  }
}

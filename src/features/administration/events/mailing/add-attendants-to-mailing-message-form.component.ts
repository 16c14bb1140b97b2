import { Component, inject, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { tap } from 'rxjs';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { ManagementEventsApiService } from '@features/events/api/management-events-api.service';
import { Event } from '@features/events/records/event';
import { EventPurpose } from '@features/events/records/event-purpose';
import { MailingMessagesApiModule } from '@features/inbox/api/mailing-messages-api.module';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { AtomDirective } from '@kit/atom/atom.directive';
import { HintComponent } from '@kit/hint/hint.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { AddToMailingMessageBulkOperation } from '../../bulk/member-bulk-operations';
import { unsentMailingMessages } from '../../bulk/unsent-mailing-messages';

export interface EventAttendantsDefaults {
  id: number;
  /** Nominated members come only when they have accepted as well. */
  isNomination: boolean;
}

/** Adds everybody who comes to an event to the recipients of a letter that hasn't been sent yet. */
@Component({
  selector: 'qor-add-attendants-to-mailing-message-form',
  imports: [
    AlertComponent,
    AtomDirective,
    EventsApiModule,
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    MailingMessagesApiModule,
    SelectControlShellComponent,
    SpinnerComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="attendants">
      <qor-spinner qorSkeleton />
      @if (attendants.value(); as memberIds) {
        @if (memberIds.length) {
          <form class="form-layout" [formGroup]="form" (ngSubmit)="submitForm()">
            <qor-hint
              [text]="
                'modules.events/presence.actions.add_approved_to_mailing.desc'
                  | transloco: { memberIdsCount: memberIds.length }
              "
            />
            <qor-loaded [of]="messages">
              @if (messages.value(); as options) {
                <qor-select-control
                  formControlName="mailing_message_id"
                  [label]="'modules.mailing/labels.mailing_message.val' | transloco"
                  [labelOnTop]="true"
                  [options]="options"
                />
              }
            </qor-loaded>
            <qor-form-errors />
            <button hidden type="submit"></button>
          </form>
        } @else {
          <qor-alert qorAtom="warning" [content]="'modules.events/hints.no_approved_presence.val' | transloco" />
        }
      }
    </qor-loaded>
  `,
  styles: `
    qor-spinner {
      display: block;
      margin: var(--qor-space-5) auto;
    }
  `,
})
export class AddAttendantsToMailingMessageFormComponent extends BaseFormComponent<AddToMailingMessageBulkOperation> {
  private readonly events = inject(ManagementEventsApiService);
  private readonly defaults = signal<EventAttendantsDefaults | undefined>(undefined);

  readonly form = this.formBuilder.group({
    member_ids: this.formBuilder.control<readonly number[]>([], Validators.required),
    mailing_message_id: this.formBuilder.control<number | null>(null, Validators.required),
  });
  override readonly validatorFieldsMap = { 'data.mailing_message_id': 'mailing_message_id' };

  protected readonly attendants = keepLoaded({
    params: this.defaults,
    load: (_, { id, isNomination }) =>
      this.events
        .getApprovedAttendantsMemberIds(
          new Event({ id, purpose: isNomination ? EventPurpose.nomination : EventPurpose.application }),
        )
        .pipe(tap((memberIds) => this.form.controls.member_ids.setValue(memberIds))),
  });
  protected readonly messages = unsentMailingMessages();

  setDefaults(defaults: EventAttendantsDefaults): void {
    this.defaults.set(defaults);
  }

  submitForm(): void {
    if (this.attendants.isLoading()) return;
    this.validateForm();
    const { member_ids, mailing_message_id } = this.form.getRawValue();
    if (!this.form.valid || !member_ids?.length || !mailing_message_id) return;
    this.emitValue(new AddToMailingMessageBulkOperation(member_ids, { mailing_message_id }));
  }
}

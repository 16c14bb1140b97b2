import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { MailingMessagesApiModule } from '@features/inbox/api/mailing-messages-api.module';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { unsentMailingMessages } from '../unsent-mailing-messages';

/** One of the e-mails that haven't been sent yet. */
@Component({
  selector: 'qor-mailing-message-chooser',
  imports: [
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    MailingMessagesApiModule,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-loaded [of]="messages">
        <qor-select-control
          formControlName="mailing_message_id"
          [label]="'shared/labels.email.val' | transloco"
          [labelOnTop]="true"
          [options]="messages.value() ?? []"
        />
      </qor-loaded>
      <qor-form-errors />
    </form>
  `,
})
export class MailingMessageChooserComponent extends BaseFormComponent<number> {
  readonly description = input<string>();

  readonly form = this.formBuilder.group({ mailing_message_id: [null as number | null, Validators.required] });
  override readonly validatorFieldsMap = { 'data.mailing_message_id': 'mailing_message_id' };

  protected readonly messages = unsentMailingMessages();

  submitForm(): void {
    this.validateForm();
    const { mailing_message_id: id } = this.form.value;
    if (this.form.valid && id) this.emitValue(id);
  }
}

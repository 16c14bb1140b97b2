import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { map } from 'rxjs';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { MailingMessagesApiModule } from '@features/inbox/api/mailing-messages-api.module';
import { ManagementMailingMessagesApiService } from '@features/inbox/api/management-mailing-messages-api.service';
import type { MailingMessage } from '@features/inbox/records/mailing-message';
import { MailingMessageState } from '@features/inbox/records/mailing-message-state';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { CHOOSER_STYLES } from './chooser-styles';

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
  styles: CHOOSER_STYLES,
})
export class MailingMessageChooserComponent extends BaseFormComponent<number> {
  private readonly messagesApi = inject(ManagementMailingMessagesApiService);
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  readonly description = input<string>();

  readonly form = this.formBuilder.group({ mailing_message_id: [null as number | null, Validators.required] });
  override readonly validatorFieldsMap = { 'data.mailing_message_id': 'mailing_message_id' };

  protected readonly messages = keepLoaded({
    load: (request) =>
      this.messagesApi
        .getAll({
          ignoreInterceptors: [SkipInterceptorHeader.loading],
          ...request,
          options: createDataGridOptions(
            withFilter('state', FilterOperator.EQUAL, MailingMessageState.created),
            withoutPagination,
            sortByCreatedDesc,
          ),
        })
        .pipe(map((messages) => messages.map((message) => ({ value: message.id, label: this.describe(message) })))),
  });

  submitForm(): void {
    this.validateForm();
    const { mailing_message_id: id } = this.form.value;
    if (this.form.valid && id) this.emitValue(id);
  }

  /** Drafts are often called the same. */
  private describe({ name, created_at }: MailingMessage): string {
    const created = this.translations.translate<string>('shared/labels.created_date.abbr').toLocaleLowerCase();
    return created_at
      ? `${name} (${created} ${this.dates.formatDate(created_at, FancyDateFormat.systemDateTime)})`
      : (name ?? '');
  }
}

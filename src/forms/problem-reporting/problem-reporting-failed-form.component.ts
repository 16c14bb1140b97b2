import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { ProblemReport } from '@core/errors/problem-report';
import { SUPPORT_CONTACTS } from '@core/help/support-contacts';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { ValueCopyComponent } from '@kit/value-copy/value-copy.component';

/** A problem report that didn't arrive: to be sent again, or copied into an e-mail. */
@Component({
  selector: 'qor-reporting-problem-failed-form',
  imports: [FormsUiModule, HintComponent, TranslocoPipe, ValueCopyComponent],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint
        [text]="'shared.errors/hints.report_validation_error_failed.desc' | transloco: { supportEmail: supportEmail }"
      />
      <qor-value-copy [value]="details()" />
      <qor-form-errors />
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class ProblemReportingFailedFormComponent extends BaseFormComponent<void> {
  readonly reportProblemError = input<ProblemReport | null>();

  readonly form = this.formBuilder.group({});

  protected readonly supportEmail = SUPPORT_CONTACTS.support;
  protected readonly details = computed(() =>
    JSON.stringify(this.reportProblemError()?.reportData ?? { data: 'empty' }, null, 2),
  );

  submitForm(): void {
    this.validateForm();
    this.emitValue();
  }

  /** There is nothing to lose. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }
}

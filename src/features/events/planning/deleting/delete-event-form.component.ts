import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { DividerComponent } from '@kit/divider/divider.component';
import { DeleteEventPayload } from '../../records/delete-event-payload';
import type { NamedEvent } from '../management-event-actions.service';

/** Asks how much of a repetition is to be deleted. */
@Component({
  selector: 'qor-delete-event-form',
  imports: [CheckboxControlShellComponent, DividerComponent, FormsUiModule, HintComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.events/actions.delete.desc' | transloco" />
      <qor-divider>{{ 'modules.events/labels.recurring_event.title' | transloco }}</qor-divider>
      <qor-checkbox-control
        formControlName="withFutureEvents"
        [label]="'modules.events/delete_or_archive_dialog.labels.delete_future_instances.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
    }
  `,
})
export class DeleteEventFormComponent extends BaseFormComponent<DeleteEventPayload> {
  readonly event = input<NamedEvent | null>();

  readonly form = this.formBuilder.group({ withFutureEvents: this.formBuilder.control<boolean | null>(false) });

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new DeleteEventPayload({ ...this.form.value, event: this.event() }));
  }
}

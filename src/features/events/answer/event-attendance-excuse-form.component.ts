import { Component, viewChild } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';

const LONGEST_EXCUSE = 200;

/** Asks why the member can't come. */
@Component({
  selector: 'qor-event-attendance-excuse-form',
  imports: [FormErrorsComponent, ReactiveFormsModule, TextareaControlComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-textarea-control
        formControlName="excuse"
        [label]="'modules.events/labels.excuse_note.val' | transloco"
        [labelOnTop]="true"
        (keyboardSubmit)="submitForm()"
      />
      <qor-form-errors />
      <input type="submit" hidden />
    </form>
  `,
})
export class EventAttendanceExcuseFormComponent extends BaseFormComponent<string> implements ModalForm<string> {
  private readonly field = viewChild.required(TextareaControlComponent);

  readonly form = this.formBuilder.group({
    excuse: ['', [Validators.required, Validators.maxLength(LONGEST_EXCUSE)]],
  });

  setDefaults(excuse: string | null): void {
    if (excuse) this.form.setValue({ excuse });
  }

  /** The dialog calls it: a parent in a hurry writes at once. */
  afterDialogOpen(): void {
    this.field().focus();
  }

  submitForm(): void {
    this.validateForm();
    const { excuse } = this.form.getRawValue();
    if (this.form.valid && excuse) this.emitValue(excuse);
  }

  /** A few words are no reason to ask before they are left. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }
}

import { Component, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';

/** A few lines that everybody reads. */
@Component({
  selector: 'qor-simple-notice-update-form',
  imports: [FormErrorsComponent, ReactiveFormsModule, TextareaControlComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-textarea-control
        formControlName="content"
        [label]="'shared/labels.content.val' | transloco"
        [allowEmoticons]="true"
        [labelOnTop]="true"
      />
      <qor-form-errors />
      <input type="submit" hidden />
    </form>
  `,
})
export class SimpleNoticeUpdateFormComponent extends BaseFormComponent<string> implements ModalForm<string> {
  private readonly field = viewChild.required(TextareaControlComponent);

  readonly form = this.formBuilder.nonNullable.group({ content: '' });

  setDefaults(content: string): void {
    this.form.setValue({ content });
  }

  /** The dialog calls it. */
  afterDialogOpen(): void {
    this.field().focus();
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue().content);
  }
}

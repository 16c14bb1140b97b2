import { Component } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';

/** Changes the text of a comment. */
@Component({
  selector: 'qor-reply-update-form',
  imports: [ReactiveFormsModule, TextareaControlComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-textarea-control
        formControlName="content"
        [allowEmoticons]="true"
        [autoSize]="{ minRows: 4, maxRows: 16 }"
        [labelOnTop]="true"
        [placeholder]="'modules.comments/actions.add_comment.val' | transloco"
      />
      <input type="submit" hidden />
    </form>
  `,
})
export class ReplyUpdateFormComponent extends BaseFormComponent<string> {
  readonly form = this.formBuilder.nonNullable.group({ content: ['', Validators.required] });

  setDefaults(content: string): void {
    this.form.setValue({ content });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue().content);
  }
}

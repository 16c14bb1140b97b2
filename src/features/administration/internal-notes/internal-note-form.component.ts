import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';

export interface InternalNoteValue {
  id: number;
  internal_note: string | null;
}

/** What the club's staff keep in mind about a record, to be read or changed. */
@Component({
  selector: 'qor-internal-note-form',
  imports: [FormsUiModule, TextareaControlComponent, TranslocoPipe],
  template: `
    @if (formEnabled()) {
      <form [formGroup]="form" (ngSubmit)="submitForm()">
        <qor-textarea-control
          formControlName="internal_note"
          [label]="'shared/labels.internal_note.val' | transloco"
          [labelOnTop]="true"
        />
        <qor-form-errors />
      </form>
    } @else if (form.value.internal_note) {
      <p>{{ form.value.internal_note }}</p>
    } @else {
      <p class="none">{{ 'shared/labels.no_internal_note.val' | transloco }}</p>
    }
  `,
  styles: `
    p {
      margin: var(--qor-space-4);
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    .none {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class InternalNoteFormComponent extends BaseFormComponent<InternalNoteValue> {
  readonly formEnabled = input(true);

  readonly form = this.formBuilder.group({
    id: [null as number | null, Validators.required],
    internal_note: [null as string | null],
  });

  setDefaults({ id, internal_note }: InternalNoteValue): void {
    this.form.setValue({ id, internal_note });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue() as InternalNoteValue);
  }
}

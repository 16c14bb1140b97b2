import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { EventCancellationNoteType } from '@features/events/records/event-cancellation-note-type';
import { EventCancellationType } from '@features/events/records/event-cancellation-type';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';

/** A reason for cancellations, and whether it is explained in words. */
@Component({
  selector: 'qor-event-cancellation-type-form',
  imports: [EnumeratorControlComponent, FormsUiModule, TextControlShellComponent, TranslocoPipe],
  template: `
    <form class="form-layout" [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control formControlName="label" [label]="'shared/labels.name.val' | transloco" [labelOnTop]="true" />
      <qor-enumerator-control
        enumeratorType="number"
        formControlName="note_type"
        [enumerator]="enumerator"
        [label]="'modules.events/labels.cancellation_note_type.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
})
export class EventCancellationTypeFormComponent extends BaseFormComponent<EventCancellationType> {
  private edited?: EventCancellationType;

  readonly form = this.formBuilder.group({
    label: this.formBuilder.control<string | null>(null, Validators.required),
    note_type: this.formBuilder.control<EventCancellationNoteType | null>(
      EventCancellationNoteType.none,
      Validators.required,
    ),
    position: this.formBuilder.control<number | null>(null),
  });

  protected readonly enumerator = EnumeratorName.event_cancellation_note_type;

  setDefaults(type: EventCancellationType): void {
    this.edited = type;
    this.form.patchValue({ label: type.label, note_type: type.note_type });
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { id, position } = this.edited ?? {};
    this.emitValue(new EventCancellationType({ ...this.form.value, ...(this.edited && { id, position }) }));
  }
}

import { Component, effect, input, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { distinctUntilChanged } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { observeRealValueChanges } from '@forms/controls/fulltext-select/observe-real-value-changes';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { setEnabled } from '@forms/form-base/set-enabled';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { ArchiveEventPayload } from '../../records/archive-event-payload';
import type { Event } from '../../records/event';
import { EventCancellationNoteType } from '../../records/event-cancellation-note-type';
import type { EventCancellationType } from '../../records/event-cancellation-type';
import { EventCancellationTypeControlComponent } from './event-cancellation-type-control.component';

/** Cancels an event, for a reason where the club has any. */
@Component({
  selector: 'qor-archive-event-form',
  imports: [
    CheckboxControlShellComponent,
    EventCancellationTypeControlComponent,
    FormsUiModule,
    HintComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.events/actions.archive.desc' | transloco" />
      <qor-event-cancellation-type-control
        formControlName="eventCancellationType"
        [hideWhenNoOptionsAvailable]="true"
        [label]="'modules.events/labels.cancellation_type.val' | transloco"
        [labelOnTop]="true"
        (areInitialOptionsAvailable)="setValidatorsForNoEventCancellationTypes($event)"
      />
      @if (hasNote()) {
        <qor-textarea-control
          formControlName="cancellationNote"
          [label]="'modules.events/labels.cancellation_note_type.val' | transloco"
          [labelOnTop]="true"
        />
      }
      @if (event()?.future_events_count) {
        <qor-checkbox-control
          formControlName="withFutureEvents"
          [label]="'modules.events/delete_or_archive_dialog.labels.delete_future_instances.val' | transloco"
          [labelOnTop]="true"
        />
      }
      <qor-checkbox-control
        formControlName="notifyMembers"
        [label]="'modules.events/delete_or_archive_dialog.labels.notify_members.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
})
export class ArchiveEventFormComponent extends BaseFormComponent<ArchiveEventPayload> {
  readonly event = input<Pick<Event, 'id' | 'name' | 'future_events_count'> | null>();

  override readonly validatorFieldsMap = {
    event_cancellation_type_id: 'eventCancellationType',
    cancellation_note: 'cancellationNote',
  };
  readonly form = this.formBuilder.group({
    eventCancellationType: this.formBuilder.control<EventCancellationType | null>(null),
    cancellationNote: this.formBuilder.control<string | null>({ value: null, disabled: true }),
    withFutureEvents: this.formBuilder.control<boolean | null>({ value: false, disabled: true }),
    notifyMembers: this.formBuilder.control<boolean | null>(false),
  });

  protected readonly hasNote = signal(false);

  constructor() {
    super();
    observeRealValueChanges(this.form.controls.eventCancellationType)
      .pipe(distinctUntilChanged(), takeUntilDestroyed())
      .subscribe((type) => type && this.askForNote(type));
    effect(() => setEnabled(!!this.event()?.future_events_count, this.form.controls.withFutureEvents));
  }

  /** A club without reasons cancels without one. */
  setValidatorsForNoEventCancellationTypes(areAvailable: boolean): void {
    const { eventCancellationType } = this.form.controls;
    eventCancellationType.setValidators(areAvailable ? Validators.required : null);
    eventCancellationType.updateValueAndValidity();
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { eventCancellationType, ...value } = this.form.value;
    this.emitValue(
      new ArchiveEventPayload({
        ...value,
        event: this.event(),
        eventCancellationTypeId: eventCancellationType?.id ?? null,
      }),
    );
  }

  private askForNote({ note_type }: EventCancellationType): void {
    const { cancellationNote: note } = this.form.controls;
    const hasNote = note_type !== EventCancellationNoteType.none;
    note.setValidators(note_type === EventCancellationNoteType.required ? Validators.required : null);
    setEnabled(hasNote, note);
    note.updateValueAndValidity();
    this.hasNote.set(hasNote);
  }
}

import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { isBefore } from 'date-fns/isBefore';
import { startOfDay } from 'date-fns/startOfDay';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { ButtonComponent } from '@kit/button/button.component';
import { HintComponent } from '@kit/hint/hint.component';
import type { AttendanceType } from '../../records/attendance-type';
import { AttendanceTypeMeaning } from '../../records/attendance-type-meaning';
import type { Event } from '../../records/event';
import { StateAttendanceForRepetitiveEventPayload } from '../../records/state-attendance-for-repetitive-event-payload';
import { EventItemComponent } from '../../row/event-item.component';
import { AttendanceStatementFieldsComponent } from './attendance-statement-fields.component';

/** One answer to a repetition, such as every Monday. Nothing at all leads on to the form for everything in a period. */
@Component({
  selector: 'qor-state-attendance-for-repetitive-events-form',
  imports: [
    AttendanceStatementFieldsComponent,
    ButtonComponent,
    DateControlShellComponent,
    EventItemComponent,
    FormsUiModule,
    HintComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      @if (event(); as event) {
        <qor-event-item
          [event]="event"
          [isClickable]="false"
          [showAttendanceChooser]="false"
          [showBottomTags]="false"
        />
      }
      <qor-hint [text]="'modules.events/actions.state_attendance_recurring.desc' | transloco" />
      <qor-button fill="link" size="small" (click)="openStateAttendanceForEventsInRangeModal()">{{
        'modules.events/hints.state_attendance_range.abbr' | transloco
      }}</qor-button>
      <qor-date-control
        formControlName="statement_till"
        [disabledDate]="isNotOffered"
        [label]="'modules.events/labels.state_till_date.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-attendance-statement-fields [form]="form.controls.statement" [needsNote]="needsExcuse" />
      <qor-form-errors />
    </form>
  `,
  styles: `
    qor-button {
      justify-self: start;
    }
  `,
})
export class StateAttendanceForRepetitiveEventsFormComponent extends BaseFormComponent<StateAttendanceForRepetitiveEventPayload | null> {
  readonly event = input<Event | null>();

  override readonly validatorFieldsMap = {
    attendance_type_id: 'statement.attendance_type_id',
    attendance_note: 'statement.attendance_note',
  };
  readonly form = this.formBuilder.group({
    statement_till: this.formBuilder.control<Date | null>(null, Validators.required),
    statement: this.formBuilder.group({
      attendance_type_id: this.formBuilder.control<number | null>(null, Validators.required),
      attendance_note: this.formBuilder.control<string | null>(null),
    }),
  });

  protected readonly isNotOffered = (date: Date): boolean => {
    const start = this.event()?.range?.from;
    return !start || isBefore(date, startOfDay(start));
  };
  protected readonly needsExcuse = ({ meaning }: AttendanceType): boolean =>
    meaning === AttendanceTypeMeaning.no && this.event()?.event_type?.requires_excuse === true;

  openStateAttendanceForEventsInRangeModal(): void {
    this.emitValue(null);
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { statement_till, statement } = this.form.getRawValue();
    this.emitValue(
      new StateAttendanceForRepetitiveEventPayload({
        event_id: this.event()?.id,
        statement_till,
        attendance_type_id: statement.attendance_type_id,
        attendance_note: statement.attendance_note || null,
      }),
    );
  }
}

import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { isBefore } from 'date-fns/isBefore';
import { startOfToday } from 'date-fns/startOfToday';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { DateRange } from '@core/values/date-range';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormValidators } from '@forms/validation/form-validators';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { validateTogether } from '@forms/validation/validate-together';
import type { AttendanceType } from '../../records/attendance-type';
import { AttendanceTypeMeaning } from '../../records/attendance-type-meaning';
import { StateAttendanceForEventsInRangePayload } from '../../records/state-attendance-for-events-in-range-payload';
import { AttendanceStatementFieldsComponent } from './attendance-statement-fields.component';

export interface PeriodDefaults {
  range?: Pick<DateRange, 'from'> | null;
}

/** One answer to all trainings of a period, such as a holiday. */
@Component({
  selector: 'qor-state-attendance-for-events-in-range-form',
  imports: [AttendanceStatementFieldsComponent, DateControlShellComponent, FormsUiModule, HintComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.events/actions.state_attendance_range.desc' | transloco" />
      <div class="range" formGroupName="range">
        <qor-date-control
          formControlName="from"
          [disabledDate]="isOver"
          [label]="'shared/labels.from.val' | transloco"
          [labelOnTop]="true"
        />
        <qor-date-control formControlName="to" [label]="'shared/labels.to.val' | transloco" [labelOnTop]="true" />
      </div>
      <qor-attendance-statement-fields [form]="form.controls.statement" [needsNote]="isNotComing" />
      <qor-form-errors />
    </form>
  `,
  styles: `
    .range {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 8rem), 1fr));
      gap: var(--qor-space-3);
    }
  `,
})
export class StateAttendanceForEventsInRangeFormComponent extends BaseFormComponent<StateAttendanceForEventsInRangePayload> {
  override readonly validatorFieldsMap = {
    attendance_type_id: 'statement.attendance_type_id',
    attendance_note: 'statement.attendance_note',
  };
  readonly form = this.formBuilder.group({
    range: this.formBuilder.group({
      from: this.formBuilder.control<Date | null>(null, [Validators.required, FormValidators.lowerThan('to')]),
      to: this.formBuilder.control<Date | null>(null, [Validators.required, FormValidators.greaterThan('from')]),
    }),
    statement: this.formBuilder.group({
      attendance_type_id: this.formBuilder.control<number | null>(null, Validators.required),
      attendance_note: this.formBuilder.control<string | null>(null),
    }),
  });

  protected readonly isOver = (date: Date): boolean => isBefore(date, startOfToday());
  protected readonly isNotComing = ({ meaning }: AttendanceType): boolean => meaning !== AttendanceTypeMeaning.yes;

  constructor() {
    super();
    const { from, to } = this.form.controls.range.controls;
    validateTogether(from, to).pipe(takeUntilDestroyed()).subscribe();
  }

  setDefaults({ range }: PeriodDefaults): void {
    if (!range?.from) return;
    const now = new Date();
    this.form.controls.range.controls.from.setValue(range.from < now ? now : range.from);
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { range, statement } = this.form.getRawValue();
    this.emitValue(
      new StateAttendanceForEventsInRangePayload({
        range,
        attendance_type_id: statement.attendance_type_id,
        attendance_note: statement.attendance_note || null,
      }),
    );
  }
}

import { Component } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { isFuture } from 'date-fns/isFuture';
import { isWeekend } from 'date-fns/isWeekend';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { YearControlShellComponent } from '@forms/controls/year/year-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-date-controls',
  imports: [
    ControlStatesComponent,
    DateControlShellComponent,
    DateTimeControlShellComponent,
    ReactiveFormsModule,
    YearControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="Date" [filled]="day" [wrong]="tooEarly" [validators]="dateValidators">
      <ng-template let-control>
        <qor-date-control
          label="First training"
          helpText="Not at weekends."
          [disabledDate]="isWeekend"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states
      heading="Date and time"
      [filled]="moment"
      [validators]="momentValidators"
      [wrong]="tooEarly"
    >
      <ng-template let-control><qor-date-time-control label="Kick-off" [formControl]="control" /></ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Year" [filled]="2015">
      <ng-template let-control
        ><qor-year-control label="Year of birth" [disabledDate]="isFuture" [formControl]="control"
      /></ng-template>
    </qor-gallery-control-states>
  `,
})
export class DateControlsPage {
  protected readonly isWeekend = (date: Date) => isWeekend(date);
  protected readonly isFuture = (date: Date) => isFuture(date);
  protected readonly day = new Date(2027, 4, 3);
  protected readonly moment = new Date(2027, 4, 3, 17, 30);
  protected readonly tooEarly = new Date(2026, 11, 31);
  protected readonly dateValidators = [Validators.required, FormValidators.minDate(new Date(2027, 0, 1))];
  protected readonly momentValidators = [FormValidators.minDate(new Date(2027, 0, 1, 9))];
}

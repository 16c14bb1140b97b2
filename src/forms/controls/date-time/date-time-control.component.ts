/*
 * Shows a date with its time in a picker field and takes the picker's choice as the form value
 * just as it comes, time included. The value, the disabled state and the test for disabled dates
 * flow down to the picker, and its chosen event leads back into handleModelChange.
 */
import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { DatePickerComponent } from '@forms/controls/date/date-picker.component';
import { VersatileDateTimeControlComponent } from './versatile-date-time-control.component';

@Component({
  selector: 'qor-touch-date-time-control',
  imports: [AsyncPipe, DatePickerComponent, FancyDatePipe],
  template: `
    @let date = value$ | async;
    <qor-date-picker
      presentation="date-time"
      [control]="this"
      [date]="date"
      [disabledDate]="disabledDate"
      [isDisabled]="(isDisabled$ | async) === true"
      [text]="date | fancyDate: 'fancyDateTime'"
      (chosen)="handleModelChange($event)"
    />
  `,
})
export class DateTimeControlComponent extends VersatileDateTimeControlComponent {
  private readonly picker = viewChild.required(DatePickerComponent);

  protected override readonly isChosen = true;
  readonly dateValidatorsFormat = FancyDateFormat.fancyDateTime;

  protected override focusHandler(): void {
    // Focus means opening the calendar; the picker ignores the call while it is disabled.
    this.picker().open();
  }
}

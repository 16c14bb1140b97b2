/*
 * Shows a date without time in a picker field and stores the chosen day at its midnight. The base
 * class supplies the value and the test for disabled dates, and the picker's choice passes through
 * one step that removes the time.
 */
import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { startOfDay } from 'date-fns/startOfDay';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { DatePickerComponent } from './date-picker.component';
import { VersatileDateControlComponent } from './versatile-date-control.component';

@Component({
  selector: 'qor-touch-date-control',
  imports: [AsyncPipe, DatePickerComponent, FancyDatePipe],
  template: `
    @let date = value$ | async;
    <qor-date-picker
      presentation="date"
      [control]="this"
      [date]="date"
      [disabledDate]="disabledDate"
      [isDisabled]="(isDisabled$ | async) === true"
      [text]="date | fancyDate: 'fancyDate'"
      (chosen)="handleDateValueChange($event)"
    />
  `,
})
export class DateControlComponent extends VersatileDateControlComponent {
  private readonly picker = viewChild.required(DatePickerComponent);

  protected override readonly isChosen = true;

  /** The picker adds the time of the choice, which would put the last allowed day past its limit. */
  protected handleDateValueChange(date: Date | null): void {
    // A choice at 14:30 is stored as 00:00 of that day; null, from clearing, passes through as
    // null.
    this.handleModelChange(date && startOfDay(date));
  }

  protected override focusHandler(): void {
    this.picker().open();
  }
}

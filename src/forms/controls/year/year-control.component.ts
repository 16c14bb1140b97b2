import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { DatePickerComponent } from '@forms/controls/date/date-picker.component';
import { VersatileYearControlComponent } from './versatile-year-control.component';

@Component({
  selector: 'qor-touch-year-control',
  imports: [AsyncPipe, DatePickerComponent],
  template: `
    <qor-date-picker
      presentation="year"
      [control]="this"
      [date]="newYear()"
      [disabledDate]="disabledDate"
      [isDisabled]="(isDisabled$ | async) === true"
      [text]="(value$ | async)?.toString()"
      (chosen)="handleDateValueChange($event)"
    />
  `,
})
export class YearControlComponent extends VersatileYearControlComponent {
  private readonly picker = viewChild.required(DatePickerComponent);

  protected readonly newYear = toSignal(this.value$.pipe(map((year) => (year ? new Date(Number(year), 0, 1) : null))));

  protected handleDateValueChange(date: Date | null): void {
    this.handleModelChange(date && date.getFullYear());
  }

  protected override focusHandler(): void {
    this.picker().open();
  }
}

import { Component, input } from '@angular/core';
import type { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';

/** A date in one of the app's formats. */
@Component({ selector: 'qor-date-value', imports: [FancyDatePipe], template: `{{ value() | fancyDate: format() }}` })
export class DateValueComponent {
  readonly value = input<Date | null>();
  readonly format = input.required<FancyDateFormat | `${FancyDateFormat}`>();
}

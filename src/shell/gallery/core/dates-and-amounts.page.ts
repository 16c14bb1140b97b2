import { Component } from '@angular/core';
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { DatetimeRangeValueComponent } from '@kit/datetime-range-value/datetime-range-value.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { GalleryValueComponent } from '../frame/gallery-value.component';

@Component({
  selector: 'qor-gallery-dates-and-amounts',
  imports: [
    DatetimeRangeValueComponent,
    FancyDatePipe,
    GalleryExampleComponent,
    GalleryValueComponent,
    PrettyCurrencyPipe,
  ],
  template: `
    <qor-gallery-example heading="Formats, for tomorrow">
      @for (format of formats; track format) {
        <qor-gallery-value [name]="format">{{ tomorrow | fancyDate: format }}</qor-gallery-value>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Ranges">
      @for (range of ranges; track range) {
        <p><qor-datetime-range-value [value]="range" /></p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Amounts">
      @for (amount of amounts; track amount) {
        <qor-gallery-value [name]="amount.join(' ')">{{ amount[0] | prettyCurrency: amount[1] }}</qor-gallery-value>
      }
    </qor-gallery-example>
  `,
})
export class DatesAndAmountsPage {
  protected readonly formats = Object.values(FancyDateFormat);
  protected readonly tomorrow = addDays(new Date(), 1);
  protected readonly ranges = [
    new NullableDateTimeRange({ from: this.tomorrow, to: addHours(this.tomorrow, 2) }),
    new NullableDateTimeRange({ from: this.tomorrow, to: addDays(this.tomorrow, 2) }),
    new NullableDateTimeRange({ to: this.tomorrow }),
    null,
  ];
  protected readonly amounts = [
    [1200, 'CZK'],
    [12.5, 'EUR'],
    [1_234_567.891, 'PLN'],
    [0, 'USD'],
  ] as const;
}

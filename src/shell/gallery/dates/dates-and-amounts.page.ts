import { Component } from '@angular/core';
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { DatetimeRangeValueComponent } from '@kit/datetime-range-value/datetime-range-value.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-dates-and-amounts',
  imports: [DatetimeRangeValueComponent, FancyDatePipe, GalleryExampleComponent, PrettyCurrencyPipe],
  template: `
    <qor-gallery-example heading="Formats, for tomorrow">
      <dl>
        @for (format of formats; track format) {
          <dt>{{ format }}</dt>
          <dd>{{ tomorrow | fancyDate: format }}</dd>
        }
      </dl>
    </qor-gallery-example>
    <qor-gallery-example heading="Ranges">
      @for (range of ranges; track range) {
        <p><qor-datetime-range-value [value]="range" /></p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Amounts">
      <dl>
        @for (amount of amounts; track amount) {
          <dt>{{ amount.join(' ') }}</dt>
          <dd>{{ amount[0] | prettyCurrency: amount[1] }}</dd>
        }
      </dl>
    </qor-gallery-example>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--qor-space-2) var(--qor-space-3);
      margin: 0;
    }

    dt {
      color: var(--theme-color-medium-text);
      overflow-wrap: anywhere;
    }

    dd {
      margin: 0;
    }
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

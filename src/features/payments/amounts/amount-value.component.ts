import { Component, input } from '@angular/core';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';

/** An amount in its currency; nothing where either is missing. */
@Component({
  selector: 'qor-amount-value',
  imports: [PrettyCurrencyPipe],
  template: `
    @if (value() !== null && currency() !== null) {
      {{ value() | prettyCurrency: currency() }}
    }
  `,
})
export class AmountValueComponent {
  readonly value = input<number | null | undefined>(null);
  readonly currency = input<string | null | undefined>(null);
}

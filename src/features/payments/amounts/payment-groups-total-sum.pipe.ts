import { Injectable, Pipe, type PipeTransform, inject } from '@angular/core';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import { toCents } from '../records/payment-amounts';

interface PricedGroup {
  amount?: number | null;
  currency_id?: string | null;
}

/** What all payment groups together cost, such as "85 £ + 20 €". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'paymentGroupsTotalSum' })
export class PaymentGroupsTotalSumPipe implements PipeTransform {
  private readonly prettyCurrencyService = inject(PrettyCurrencyService);

  transform(groups: readonly PricedGroup[] | null | undefined): string | null {
    if (!Array.isArray(groups) || !groups.length) return null;
    const sums = new Map<string | null | undefined, number>();
    for (const { amount, currency_id } of groups as readonly PricedGroup[]) {
      sums.set(currency_id, toCents((sums.get(currency_id) ?? 0) + (amount ?? 0)));
    }
    const texts = [...sums].map(([currency, sum]) => this.prettyCurrencyService.getValueWithCurrency(sum, currency));
    return texts.join(' + ');
  }
}

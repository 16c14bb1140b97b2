/*
 * Lets templates write an amount with its currency by handing both to `PrettyCurrencyService`. As
 * a pure pipe it runs again only when an argument changes.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { PrettyCurrencyService } from './pretty-currency.service';

@Pipe({ name: 'prettyCurrency' })
export class PrettyCurrencyPipe implements PipeTransform {
  private readonly prettyCurrencyService = inject(PrettyCurrencyService);

  transform(
    amount: number | string | null | undefined,
    currencyCode?: string | null,
  ): number | string | null | undefined {
    return this.prettyCurrencyService.getValueWithCurrency(amount, currencyCode);
  }
}

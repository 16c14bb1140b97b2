import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, map, of } from 'rxjs';
import { findOptionLabel } from '@core/records/find-option-label';
import { EnumeratorsApiService } from '@features/enumerators/api/enumerators-api.service';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import type { PaymentTransaction } from '../records/payment-transaction';

/** How it was paid, in words, for templates that read it with `async`. They import `EnumeratorsModule` as well. */
@Pipe({ name: 'paidWith$' })
export class PaidWithPipe implements PipeTransform {
  private readonly enumerators = inject(EnumeratorsApiService);
  private readonly translations = inject(TranslocoService);

  transform({ isPaidWithMemberAccounts, transaction }: PaymentTransaction): Observable<string | null> {
    if (isPaidWithMemberAccounts)
      return this.translations.selectTranslate<string>('modules.transactions/labels.transfer_from_member_account.val');
    const method = transaction?.payment_method;
    if (!method) return of(null);
    return this.enumerators
      .getSingle(EnumeratorName.payment_method)
      .pipe(map((options) => findOptionLabel(method, options)));
  }
}

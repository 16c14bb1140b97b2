import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import type { MemberAccount } from '../records/member-account';

/** An amount of a member account: in its currency, or in points. */
@Pipe({ name: 'memberAccountPrettyCurrency' })
export class MemberAccountPrettyCurrencyPipe implements PipeTransform {
  private readonly currencies = inject(PrettyCurrencyService);
  private readonly translations = inject(TranslocoService);

  transform(
    amount: number | null | undefined,
    account: Pick<MemberAccount, 'currency'> | null | undefined,
    isAbbreviated = true,
  ): string | null {
    if (!account) return null;
    const pointsAmount = amount ?? 0;
    if (account.currency) return String(this.currencies.getValueWithCurrency(pointsAmount, account.currency));
    return this.translations.translate(
      isAbbreviated
        ? 'modules.member_accounts/labels.points_amount.abbr'
        : 'modules.member_accounts/labels.points_amount.val',
      { pointsAmount },
    );
  }
}

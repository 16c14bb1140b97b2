import { getCurrencySymbol } from '@angular/common';
import { LOCALE_ID, Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';

/** What the amounts of a member account are counted in; a currency of null means points. */
@Pipe({ name: 'memberAccountCurrencyName' })
export class MemberAccountCurrencyNamePipe implements PipeTransform {
  private readonly localeId = inject(LOCALE_ID);
  private readonly translations = inject(TranslocoService);

  transform(currency: string | null | undefined, isAbbreviated = true): string | undefined {
    if (currency === undefined) return undefined;
    if (currency) return isAbbreviated ? getCurrencySymbol(currency, 'narrow', this.localeId) : currency;
    return this.translations.translate(
      isAbbreviated ? 'modules.member_accounts/labels.points.abbr' : 'modules.member_accounts/labels.points.val',
    );
  }
}

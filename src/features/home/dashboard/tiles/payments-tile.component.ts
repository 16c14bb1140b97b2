import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import type { AtomType } from '@core/values/atom-type';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { Member } from '@features/members/records/member';
import { PaymentsAggregationsApiService } from '@features/payments/api/payments-aggregations-api.service';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { AuthService } from '@session/auth.service';
import { paymentChanges } from '../own-member';
import { ownMemberWithAccessTo } from './own-member-with-access-to';
import { SummaryTileComponent } from './summary-tile.component';

/** What the member owes: red as soon as a part of it is overdue. */
@Component({
  selector: 'qor-payments-tile',
  imports: [PrettyCurrencyPipe, SummaryTileComponent, TranslocoPipe],
  providers: [PaymentsAggregationsApiService],
  template: `
    @if (page(); as page) {
      @let figures = stats.value();
      @if (member() && figures) {
        @let unpaid = member()?.payments_unpaid_amount_sum;
        @let text = unpaid ? (unpaid | prettyCurrency: currency()) : (page.id | transloco);
        <qor-summary-tile
          icon="app-payments"
          [face]="{ text: '' + text, atomType: colorOf(unpaid, figures.afterMaturityPaymentsSum) }"
          [link]="page.absolutePath"
          [name]="page.id | transloco"
        />
      } @else if (!stats.hasFailed()) {
        <qor-summary-tile icon="app-payments" [link]="page.absolutePath" [name]="page.id | transloco" />
      }
    }
  `,
})
export class PaymentsTileComponent {
  private readonly payments = inject(PaymentsAggregationsApiService);

  readonly member = input<Member>();

  protected readonly page = toSignal(inject(PagesRegisterService).get(PAYMENTS_PAGE_IDS.generalPaymentsIndex));

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly currency = computed(() => this.session()?.club?.currency_id);

  protected readonly stats = keepLoaded({
    params: ownMemberWithAccessTo(REFERENCE_TYPE.payment),
    load: (request, memberId) => this.payments.getMemberBasicPaymentsStats(memberId, this.currency(), request),
    announced$: paymentChanges(),
    standsAlone: true,
  });

  protected colorOf(unpaid: number | null | undefined, overdue: number): AtomType {
    if (!unpaid) return 'medium';
    return overdue ? 'danger' : 'warning';
  }
}

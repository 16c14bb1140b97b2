import { Component, computed, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective, DetailItemThumbnailDirective } from '@kit/detail-item/detail-item-templates';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { MemberAccount } from '../records/member-account';

/** Which account it is, and when something last happened in it. */
@Component({
  selector: 'qor-member-account-detail-item-header',
  imports: [
    AtomDirective,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemThumbnailDirective,
    DotDividedTextComponent,
    ItemTextComponent,
    ThumbnailComponent,
  ],
  template: `
    @let account = memberAccount();
    <qor-detail-item [isClickable]="false" [isWide]="true">
      <qor-thumbnail
        *qorDetailItemThumbnail
        size="small"
        [iconName]="account.statusIcon"
        [qorAtom]="account.statusColor"
      />
      <ng-container *qorDetailItemContent>
        <qor-item-text
          ><strong>{{ account.name }}</strong></qor-item-text
        >
        <qor-dot-divided-text [parts]="facts()" />
        @if (account.description) {
          <qor-item-text size="small">{{ account.description }}</qor-item-text>
        }
      </ng-container>
    </qor-detail-item>
  `,
  styles: `
    :host {
      display: block;
    }

    strong {
      font-weight: 650;
    }
  `,
})
export class MemberAccountDetailItemHeaderComponent {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  readonly memberAccount = input.required<MemberAccount>();

  protected readonly facts = computed(() => {
    const { last_transaction_at, transactions_count } = this.memberAccount().member_account_analytics ?? {};
    if (!last_transaction_at || !transactions_count) return [];
    const lastActivity = this.translations.translate<string>('modules.member_accounts/labels.last_transaction.val');
    return [
      `${lastActivity} ${this.dates.formatDate(last_transaction_at, FancyDateFormat.fancyDate)}`,
      this.translations.translate<string>('modules.member_accounts/labels.transactions_count_variable.val', {
        count: transactions_count,
      }),
    ];
  });
}

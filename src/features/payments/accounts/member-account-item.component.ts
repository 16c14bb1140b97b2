import { Component, input } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective, DetailItemThumbnailDirective } from '@kit/detail-item/detail-item-templates';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { MemberAccount } from '../records/member-account';
import { MemberAccountPrettyCurrencyPipe } from './member-account-pretty-currency.pipe';

/** What is in an account, and what is still to be paid for it. Where the row leads is up to the list around it. */
@Component({
  selector: 'qor-member-account-item',
  imports: [
    AtomDirective,
    ColoredTextPillComponent,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemThumbnailDirective,
    ItemTextComponent,
    MemberAccountPrettyCurrencyPipe,
    ThumbnailComponent,
  ],
  template: `
    @if (memberAccount(); as account) {
      @let balance = account.member_account_analytics?.state?.value;
      <qor-detail-item>
        <qor-thumbnail
          *qorDetailItemThumbnail
          size="small"
          [iconName]="account.statusIcon"
          [qorAtom]="account.statusColor"
        />
        <ng-container *qorDetailItemContent>
          <div class="line">
            @if (account.member_account_analytics !== null) {
              <qor-item-text class="balance" [class.debt]="(balance ?? 0) < 0">{{
                balance | memberAccountPrettyCurrency: account : false
              }}</qor-item-text>
            }
            @if (account.payments_summary; as summary) {
              @if (summary.count) {
                <qor-colored-text-pill
                  [coloredText]="{ text: summary.sum?.formatted ?? '', atomType: summary.statusColor }"
                />
              }
            }
          </div>
          <qor-item-text size="small">{{ account.name }}</qor-item-text>
        </ng-container>
      </qor-detail-item>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0 var(--qor-space-2);
    }

    .balance {
      font-weight: 650;
      font-variant-numeric: tabular-nums;
    }

    .debt {
      color: var(--theme-color-danger-text);
    }

    qor-colored-text-pill {
      font-size: var(--qor-text-s);
    }
  `,
})
export class MemberAccountItemComponent {
  readonly memberAccount = input<MemberAccount | null>();
}

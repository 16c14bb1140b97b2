import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { TagComponent } from '@kit/tag/tag.component';
import type { MemberAccountTransaction } from '../records/member-account-transaction';

/** One activity of an account, with what it has to do with. */
@Component({
  selector: 'qor-member-account-detail-history-item',
  imports: [
    ColoredTextComponent,
    DetailItemComponent,
    DetailItemContentDirective,
    FancyDatePipe,
    ItemTextComponent,
    TagComponent,
    TranslocoPipe,
  ],
  template: `
    @let activity = memberAccountTransaction();
    <qor-detail-item [isClickable]="false">
      <ng-container *qorDetailItemContent>
        <div class="line">
          <qor-colored-text
            class="amount"
            [coloredText]="{ text: activity.formattedAmount, atomType: activity.statusColor }"
          />
          <qor-item-text size="subtitle">{{
            activity.cancelled_at
              ? ('shared/labels.cancelled_date.val' | transloco)
              : (activity.created_at | fancyDate: 'fancyDateTime')
          }}</qor-item-text>
        </div>
        <qor-item-text size="small">{{ activity.name }}</qor-item-text>
        <div>
          @if (activity.cancelled_at) {
            <qor-tag
              iconName="attendance-type-cross"
              qorAtom="light"
              [value]="'shared/labels.cancelled_date.val' | transloco"
            />
          }
          @if (activity.event) {
            <qor-tag
              iconName="app-calendar"
              qorAtom="light"
              [value]="(activity.event.range?.from | fancyDate: 'shortWiseDateTime') ?? ''"
            />
          }
          @if (activity.payment_transaction?.transaction_id) {
            <qor-tag
              iconName="app-payments"
              qorAtom="light"
              [value]="'modules.payments/labels.payment.val' | transloco"
            />
          }
        </div>
      </ng-container>
    </qor-detail-item>
  `,
  styles: `
    :host {
      display: block;
    }

    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      gap: 0 var(--qor-space-2);
    }

    .amount {
      font-size: var(--qor-text-l);
      font-weight: 650;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class MemberAccountDetailHistoryItemComponent {
  /** What a row has to know beside the activity itself. */
  static readonly requiredRelations = ['payment_transaction', 'event'];

  readonly memberAccountTransaction = input.required<MemberAccountTransaction>();
}

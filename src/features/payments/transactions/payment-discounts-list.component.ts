import { PercentPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import type { Discount } from '../records/discount';

/** What was taken off a payment, and why. */
@Component({
  selector: 'qor-payment-discounts-list',
  imports: [IonItem, ItemListComponent, ItemTextComponent, PercentPipe, PrettyCurrencyPipe],
  template: `
    <qor-item-list [heading]="heading()" [inlineLines]="true">
      @for (discount of discounts(); track $index) {
        <ion-item>
          <div>
            <qor-item-text
              >{{ discount.amount | prettyCurrency: currency() }}
              @if (discount.percentage; as percentage) {
                <span>({{ percentage / 100 | percent: '1.0-0' }})</span>
              }
            </qor-item-text>
            <qor-item-text size="subtitle">{{ discount.label }}</qor-item-text>
          </div>
        </ion-item>
      }
    </qor-item-list>
  `,
  styles: `
    span {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class PaymentDiscountsListComponent {
  readonly discounts = input<readonly Discount[] | null>();
  readonly currency = input<string | null>();
  readonly heading = input<string | null>();
}

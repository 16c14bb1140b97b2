import { Component, input } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective, DetailItemThumbnailDirective } from '@kit/detail-item/detail-item-templates';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { PaymentStatusItemComponent } from '../amounts/payment-status-item.component';
import type { Payment } from '../records/payment';

/** A payment's row. Where it leads is up to the list around it. */
@Component({
  selector: 'qor-payment-item',
  imports: [
    AtomDirective,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemThumbnailDirective,
    PaymentStatusItemComponent,
    ThumbnailComponent,
  ],
  template: `
    @if (payment(); as payment) {
      <qor-detail-item [isWide]="isWide()">
        <qor-thumbnail
          *qorDetailItemThumbnail
          size="small"
          [iconName]="payment.statusIconData.icon"
          [qorAtom]="payment.statusIconData.color"
        />
        <qor-payment-status-item *qorDetailItemContent [payment]="payment" />
      </qor-detail-item>
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class PaymentItemComponent {
  readonly payment = input<Payment | null>();
  readonly isWide = input(false);
}

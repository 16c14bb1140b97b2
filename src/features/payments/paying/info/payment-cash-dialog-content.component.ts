import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IllustrationComponent } from '@kit/illustration/illustration.component';

/** Cash is paid at the club, not here. */
@Component({
  selector: 'qor-payment-cash-dialog-content',
  imports: [IllustrationComponent, TranslocoPipe],
  template: `
    @if (showIllustration()) {
      <qor-illustration illustration="cash-briefcase" width="160px" />
    }
    <p>{{ 'modules.payments/actions.pay_by_cash.desc' | transloco }}</p>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--qor-space-4);
      padding: var(--qor-space-6) var(--qor-space-4);
      text-align: center;
      text-wrap: balance;
    }

    qor-illustration {
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
    }

    p {
      margin: 0;
      font-size: var(--qor-text-l);
    }
  `,
})
export class PaymentCashDialogContentComponent {
  readonly showIllustration = input(true);
}

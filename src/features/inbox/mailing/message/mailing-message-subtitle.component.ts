import { Component, computed, inject, input } from '@angular/core';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import type { MailingMessage } from '../../records/mailing-message';

/** When a message came, and from whom. */
@Component({
  selector: 'qor-mailing-message-subtitle',
  imports: [DotDividedTextComponent],
  providers: [FancyDatePipe],
  template: `<qor-dot-divided-text [parts]="parts()" [size]="size() === 'normal' ? 'small' : 'subtitle'" />`,
  styles: `
    :host {
      display: block;
      color: var(--theme-color-medium-text);
    }
  `,
})
export class MailingMessageSubtitleComponent {
  private readonly dates = inject(FancyDatePipe);

  readonly mailingMessage = input.required<MailingMessage>();
  readonly size = input<'normal' | 'small'>('normal');

  protected readonly parts = computed(() => {
    const { created_at, sender } = this.mailingMessage().my_outgoing ?? {};
    return [this.dates.transform(created_at, FancyDateFormat.fancyDateTime), sender?.name];
  });
}
